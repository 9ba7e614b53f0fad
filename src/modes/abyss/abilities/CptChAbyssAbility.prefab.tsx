import { at, Button, handler, Label, prefab } from '../../../engine/index.ts';
import { Card, CONTENT_WIDTH, Icon, Text } from '../../../screens/kit/index.ts';
import { AbilityCard } from './AbilityCard.tsx';
import { CptChAbilityItem } from './CptChAbilityItem.ts';
import { CptChAbyssAbility } from './CptChAbyssAbility.ts';

export default prefab('game', 'prefab/ui/part/CptChAbyssAbility', () => (
  <node width={CONTENT_WIDTH} height={108}>
    <CptChAbyssAbility floorLabel={at('lb_floor', Label)} card={at('card', CptChAbilityItem)} />
    <Button handlers={[handler(CptChAbyssAbility, 'onClick')]} />
    <Card height={108} />
    <Text name="lb_floor" x={-244} maxWidth={112} />
    <AbilityCard width={420} x={30} />
    <Icon of="echo_ticket" size={52} x={274} />
  </node>
));
