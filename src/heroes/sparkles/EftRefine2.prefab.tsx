import { prefab } from '../../engine/index.ts';
import { WHITE } from '../../screens/kit/style.ts';
import { Sparkles } from './Sparkles.tsx';

export default prefab('game', 'prefab/ui/effect/EftRefine2', () => (
  <Sparkles count={10} tint={WHITE} width={620} height={110} />
));
