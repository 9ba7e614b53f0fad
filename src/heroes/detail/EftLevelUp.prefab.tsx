import { EFFECT_LOOKS } from '../../../content/art/looks/effects.ts';
import { lookNodes } from '../../battle/effects/lookNodes.tsx';
import { prefab } from '../../engine/index.ts';

export default prefab('game', 'prefab/ui/effect/EftLevelUp', () => (
  <node>{lookNodes(EFFECT_LOOKS.eft_level_up, { pooled: false })}</node>
));
