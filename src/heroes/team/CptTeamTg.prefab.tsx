import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Action, JellyButton, part, TOUCH } from '../../screens/kit/index.ts';
import { CptTeamTg } from './CptTeamTg.ts';

const toggle = prefab('game', 'prefab/ui/part/CptTeamTg', () => (
  <Action name="btn_preset" width={92} height={TOUCH} tap={handler(CptTeamTg, 'onClick')}>
    <CptTeamTg button={at('', JellyButton)} label={at('lb_preset', Label)} lock={at('lock')} />
    <node name="lock" x={28} y={26} scale={0.6}>
      <Sprite frame="texture/ui/lock" />
    </node>
  </Action>
));

export const presetToggle = part(CptTeamTg, toggle);
export default toggle;
