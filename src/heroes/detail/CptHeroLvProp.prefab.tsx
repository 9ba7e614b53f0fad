import { at, Label, prefab, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, OnMap, part, Text } from '../../screens/kit/index.ts';
import { CptHeroLvProp } from './CptHeroLvProp.ts';

const row = prefab('game', 'prefab/ui/part/CptHeroLvProp', () => (
  <node width={CONTENT_WIDTH} height={42}>
    <CptHeroLvProp
      levelLabel={at('lb_level', Label)}
      text={at('lb_gain', Label)}
      completeMark={at('complete')}
      lock={at('lock')}
    />
    <OnMap name="lb_level" align="left" x={-294} />
    <Text name="lb_gain" align="left" x={-204} maxWidth={456} />
    <node name="complete" x={278}>
      <Sprite frame="texture/ui/tick" />
    </node>
    <node name="lock" x={278} scale={0.55}>
      <Sprite frame="texture/ui/lock" />
    </node>
  </node>
));

export const milestoneRow = part(CptHeroLvProp, row);
export default row;
