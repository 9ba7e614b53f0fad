import { prefab } from '../../engine/index.ts';
import { Chest } from './Chest.tsx';

export default prefab('game', 'prefab/ui/cpt/CptChest2', () => <Chest name="CptChest2" />);
