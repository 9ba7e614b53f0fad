import { JELLY } from '../../../content/art/palette.ts';
import { at, Button, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import { Card, colour, Icon, Small, Well } from '../../screens/kit/index.ts';
import { CptSelectWorld } from './CptSelectWorld.ts';

const SIZE = { width: 166, height: 132 };

export default prefab('game', 'prefab/ui/part/CptSelectWorld', () => (
  <node {...SIZE}>
    <CptSelectWorld
      icon={at('icon', Sprite)}
      title={at('lb_name', Label)}
      lock={at('lock')}
      openLook={at('open')}
      selectedLook={at('selected')}
    />
    <Button silent handlers={[handler(CptSelectWorld, 'onClick')]} />
    <Well {...SIZE} />
    <Card name="open" {...SIZE} />
    <node name="selected" {...SIZE}>
      <Shape color={null} line={6} lineColor={colour(JELLY.honey[0])} radius={26} />
    </node>
    <Icon name="icon" of="world_0" size={76} y={17} />
    <node name="lock" x={30} y={0} scale={0.8}>
      <Sprite frame="texture/ui/lock" />
    </node>
    <Small name="lb_name" y={-40} maxWidth={150} />
  </node>
));
