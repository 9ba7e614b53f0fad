import { prefab, Shape } from '../../../engine/index.ts';
import { WELL } from '../../kit/style.ts';

/** Not to be had now. */
export default prefab('game', 'prefab/ui/pf/ResBoxMask', () => (
  <node width={120} height={120} opacity={150}>
    <Shape color={WELL} radius={28} />
  </node>
));
