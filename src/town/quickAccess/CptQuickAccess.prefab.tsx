import { at, Button, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import { Card, Icon, part, RedDot, Small, WELL } from '../../screens/kit/index.ts';
import { CptQuickAccess } from './CptQuickAccess.ts';

const SIZE = { width: 149, height: 168 };

const entry = prefab('game', 'prefab/ui/part/CptQuickAccess', () => (
  <Card {...SIZE}>
    <CptQuickAccess
      iconSp={at('icon', Sprite)}
      shadeNode={at('shade')}
      nameLb={at('lb_name', Label)}
      redDotNode={at('red')}
    />
    <Button handlers={[handler(CptQuickAccess, 'onClickBtn')]} />
    <Icon name="icon" size={96} y={28} />
    <node name="shade">
      <node {...SIZE} opacity={130}>
        <Shape color={WELL} radius={26} />
      </node>
      <node x={40} y={4} scale={0.8}>
        <Sprite frame="texture/ui/lock" />
      </node>
    </node>
    <Small name="lb_name" y={-49} maxWidth={SIZE.width - 14} />
    <RedDot x={54} y={63} />
  </Card>
));

export const shortcutEntry = part(CptQuickAccess, entry);
export default entry;
