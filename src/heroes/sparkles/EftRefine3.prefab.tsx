import { prefab } from '../../engine/index.ts';
import { BRIGHT } from '../../screens/kit/style.ts';
import { Sparkles } from './Sparkles.tsx';

export default prefab('game', 'prefab/ui/effect/EftRefine3', () => (
  <Sparkles count={26} tint={BRIGHT} width={680} height={170} />
));
