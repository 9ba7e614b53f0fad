import { prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { OfferRow } from '../../screens/offers/OfferRow.tsx';
import { CptWeeklyGift } from './ChargeGiftCell.ts';

const cell = prefab('game', 'prefab/ui/part/CptWeeklyGift', () => <OfferRow of={CptWeeklyGift} />);

export const weeklyGiftCell = part(CptWeeklyGift, cell);
export default cell;
