import { prefab } from '../../engine/index.ts';
import { BRIGHT } from '../../screens/kit/style.ts';
import { Sparkles } from './Sparkles.tsx';

export default prefab('game', 'prefab/ui/effect/EftEnhance', () => (
  <Sparkles count={14} tint={BRIGHT} width={320} height={300} />
));
