import { at, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { Count } from '../../screens/kit/index.ts';
import { CptPowerChange } from './CptPowerChange.ts';

export default prefab('game', 'prefab/ui/cpt/CptPowerChange', () => (
  <node width={540} height={92}>
    <Sprite frame="load:texture/ui/toast" type="sliced" />
    <CptPowerChange
      m_ndTagUp={at('up')}
      m_ndTagDown={at('down')}
      m_lbPower={at('power', NumberLabel)}
      m_lbChange={at('change', NumberLabel)}
    />
    <node x={-212} y={10}>
      <Sprite frame="texture/ui/power" />
    </node>
    <Count name="power" text="0" size={46} x={-160} anchorX={0} />
    <node name="up" x={214}>
      <Sprite frame="texture/ui/arrow_up" />
    </node>
    <node name="down" x={214} active={false}>
      <Sprite frame="texture/ui/arrow_down" />
    </node>
    <Count name="change" text="+0" size={32} x={190} anchorX={1} />
  </node>
));
