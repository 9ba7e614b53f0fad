import { at, Label, prefab, Sprite } from '../../engine/index.ts';
import { BRIGHT, Card, Heading, Icon, Text } from '../../screens/kit/index.ts';
import { CptStatistic } from './CptStatistic.ts';

export default prefab('game', 'prefab/ui/part/CptStatistic', () => (
  <Card height={68}>
    <CptStatistic icon={at('icon', Sprite)} nameLabel={at('lb_name', Label)} valueLabel={at('lb_value', Label)} />
    <Icon name="icon" size={48} x={-268} />
    <Text name="lb_name" align="left" x={-228} maxWidth={280} />
    <Heading name="lb_value" align="right" color={BRIGHT} x={284} maxWidth={220} />
  </Card>
));
