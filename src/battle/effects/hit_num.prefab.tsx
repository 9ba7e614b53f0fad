import { at, Label, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { Count, OnMap } from '../../screens/kit/index.ts';
import { HitNum } from './HitNum.ts';

export default prefab('game', 'prefab/game/ui/hit_num', () => (
  <node>
    <HitNum critMark={at('crit')} digits={at('digits', NumberLabel)} word={at('word', Label)} />
    <node name="crit" scale={0.42}>
      <Sprite frame="texture/effect/hit_critical" />
    </node>
    <Count name="digits" />
    <OnMap name="word" active={false} />
  </node>
));
