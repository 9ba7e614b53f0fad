import { prefab } from '../../engine/index.ts';
import { Finger } from '../kit/index.ts';
import { CptFinger } from './CptFinger.ts';

export default prefab('game', 'prefab/ui/cpt/CptFinger', () => (
  <node>
    <CptFinger />
    <Finger x={24} y={-20} />
  </node>
));
