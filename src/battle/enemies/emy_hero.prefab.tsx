import { prefab } from '../../engine/index.ts';
import { BODY_SIZES, EnemyBody } from './EnemyBody.tsx';

// An enemy that looks like a hero. `Enemy` puts the model that its row names into "drawNode".
export default prefab('game', 'prefab/game/enemy/emy_hero', () => (
  <EnemyBody size={BODY_SIZES.ordinary}>
    <node name="drawNode" />
  </EnemyBody>
));
