import { prefab, Shape } from '../../../engine/index.ts';
import { WELL } from '../../kit/style.ts';

/** Darkens a resource that is not available. */
export default prefab('game', 'prefab/ui/pf/ResBoxMask', () => (
  <node width={120} height={120} opacity={150}>
    <Shape color={WELL} radius={28} />
  </node>
));
