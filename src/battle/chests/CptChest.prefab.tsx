import { prefab } from '../../engine/index.ts';
import { Chest } from './Chest.tsx';

export default prefab('game', 'prefab/ui/cpt/CptChest', () => <Chest name="CptChest" />);
