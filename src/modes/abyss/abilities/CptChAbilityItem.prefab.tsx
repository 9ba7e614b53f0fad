import { prefab } from '../../../engine/index.ts';
import { AbilityCard } from './AbilityCard.tsx';

export default prefab('game', 'prefab/ui/part/CptChAbilityItem', () => <AbilityCard width={540} />);
