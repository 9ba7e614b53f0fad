import { prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { OfferRow } from '../../screens/offers/OfferRow.tsx';
import { CptDailyGift } from './ChargeGiftCell.ts';

const cell = prefab('game', 'prefab/ui/part/CptDailyGift', () => <OfferRow of={CptDailyGift} />);

export const dailyGiftCell = part(CptDailyGift, cell);
export default cell;
