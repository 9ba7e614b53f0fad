import { prefab } from '../../engine/index.ts';
import { BRIGHT } from '../../screens/kit/style.ts';
import { Sparkles } from './Sparkles.tsx';

export default prefab('game', 'prefab/ui/effect/EftRemainActive', () => (
  <Sparkles count={36} tint={BRIGHT} width={700} height={520} />
));
