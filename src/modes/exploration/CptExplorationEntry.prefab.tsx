import { at, Label, ProgressBar, prefab, Sprite } from '../../engine/index.ts';
import { Bar, Card, Icon, Text } from '../../screens/kit/index.ts';
import { CptExplorationEntry } from './CptExplorationEntry.ts';

export default prefab('game', 'prefab/ui/part/CptExplorationEntry', () => (
  <Card width={306} height={112}>
    <CptExplorationEntry
      icon={at('icon', Sprite)}
      hint={at('lb_hint', Label)}
      bar={at('bar', ProgressBar)}
      count={at('lb_bar', Label)}
      doneMark={at('tick')}
    />
    <Icon name="icon" size={70} x={-104} />
    <node name="tick" x={-80} y={-26} scale={0.7}>
      <Sprite frame="texture/ui/tick" />
    </node>
    <Text name="lb_hint" x={44} y={24} maxWidth={196} />
    <Bar width={190} x={44} y={-22} />
  </Card>
));
