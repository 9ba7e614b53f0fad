import { prefab } from '../../engine/index.ts';
import { BRIGHT } from '../../screens/kit/style.ts';
import { Sparkles } from './Sparkles.tsx';

export default prefab('game', 'prefab/ui/effect/EftRemainUpgrade', () => (
  <Sparkles count={16} tint={BRIGHT} width={380} height={340} />
));
