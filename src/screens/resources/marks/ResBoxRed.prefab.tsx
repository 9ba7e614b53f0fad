import { prefab, Sprite } from '../../../engine/index.ts';

/** The red dot. */
export default prefab('game', 'prefab/ui/pf/ResBoxRed', () => (
  <node x={50} y={50}>
    <Sprite frame="texture/ui/dot" />
  </node>
));
