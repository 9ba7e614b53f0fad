import { prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { OfferRow } from '../../screens/offers/OfferRow.tsx';
import { CptNewServerGift } from './CptNewServerGift.ts';

const cell = prefab('game', 'prefab/ui/part/CptNewServerGift', () => <OfferRow of={CptNewServerGift} />);

export const giftCell = part(CptNewServerGift, cell);
export default cell;
