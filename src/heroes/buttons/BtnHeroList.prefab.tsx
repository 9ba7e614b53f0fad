import { at, Label, prefab, Sprite } from '../../engine/index.ts';
import { OnMap, RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnHeroList } from './BtnHeroList.ts';

export default prefab('game', 'prefab/ui/cpt/BtnHeroList', () => (
  <RoundButton icon="heroes" caption="icon_hero">
    <BtnHeroList count={at('lb_count', Label)} red={at('red')} canLevelTag={at('can_level')} />
    <OnMap name="lb_count" y={50} />
    <node name="can_level" x={-38} y={36}>
      <Sprite frame="texture/ui/arrow_up" />
    </node>
    <RedDot x={38} y={38} />
  </RoundButton>
));
