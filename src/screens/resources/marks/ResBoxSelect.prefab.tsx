import { prefab, Sprite } from '../../../engine/index.ts';

/** The one that the player has chosen. */
export default prefab('game', 'prefab/ui/pf/ResBoxSelect', () => (
  <node width={138} height={138}>
    <Sprite frame="texture/ui/select" type="sliced" />
  </node>
));
