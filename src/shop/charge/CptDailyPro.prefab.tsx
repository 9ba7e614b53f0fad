import { prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { OfferRow } from '../../screens/offers/OfferRow.tsx';
import { CptDailyPro } from './CptDailyPro.ts';

const cell = prefab('game', 'prefab/ui/part/CptDailyPro', () => <OfferRow of={CptDailyPro} />);

export const dealCell = part(CptDailyPro, cell);
export default cell;
