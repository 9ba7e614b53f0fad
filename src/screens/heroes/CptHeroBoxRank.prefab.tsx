import { prefab } from '../../engine/index.ts';
import { part } from '../kit/index.ts';
import { CptHeroBoxRank } from './CptHeroBoxRank.ts';
import { HeroPortrait } from './HeroPortrait.tsx';

const box = prefab('game', 'prefab/ui/part/CptHeroBoxRank', () => <HeroPortrait name="CptHeroBoxRank" />);

export const heroBoxRank = part(CptHeroBoxRank, box);
export default box;
