import { prefab, Shape, Sprite } from '../../../engine/index.ts';
import { WELL } from '../../kit/style.ts';

/** The mark of a claimed reward. */
export default prefab('game', 'prefab/ui/pf/ResBoxComplete', () => (
  <node width={120} height={120}>
    <node width={120} height={120} opacity={120}>
      <Shape color={WELL} radius={28} />
    </node>
    <node scale={1.6}>
      <Sprite frame="texture/ui/tick" />
    </node>
  </node>
));
