import { at, Layout, NumberLabel, prefab, Shape, Sprite } from '../engine/index.ts';
import { Count, LevelBadge, WELL } from '../screens/kit/index.ts';
import { CptUserLv } from './CptUserLv.ts';

export default prefab('game', 'prefab/ui/cpt/CptUserLv', () => (
  <LevelBadge>
    <CptUserLv
      m_lbLv={at('lv', NumberLabel)}
      m_lbPower={at('power', NumberLabel)}
      m_spExp={at('fill', Sprite)}
      photo={at('photo')}
    />
    <node name="power_tag" height={26} y={-47}>
      <Shape color={WELL} radius={13} line={3} />
      <Layout fit spacingX={2} paddingLeft={4} paddingRight={8} />
      <node width={24} height={24}>
        <Sprite frame="texture/ui/power" sizeMode="custom" />
      </node>
      <Count name="power" size={22} />
    </node>
  </LevelBadge>
));
