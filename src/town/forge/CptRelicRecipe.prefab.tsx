import { handler, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, part } from '../../screens/kit/index.ts';
import { CptRecipe } from '../house/CptRecipe.ts';
import { Recipe } from '../house/widgets.tsx';

const row = prefab('game', 'prefab/ui/part/CptRelicRecipe', () => (
  <Recipe width={CONTENT_WIDTH} button="btn_forge" tap={handler(CptRecipe, 'onClick')} />
));

export const relicRecipe = part(CptRecipe, row);
export default row;
