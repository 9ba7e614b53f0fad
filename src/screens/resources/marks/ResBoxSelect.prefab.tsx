import { prefab, Sprite } from '../../../engine/index.ts';

/** The selection frame. */
export default prefab('game', 'prefab/ui/pf/ResBoxSelect', () => (
  <node width={146} height={146}>
    <Sprite frame="texture/ui/select" type="sliced" />
  </node>
));
