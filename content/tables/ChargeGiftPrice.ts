import { PRICES, TOTALS } from './kit/prices.ts';
import { table } from './kit/table.ts';

export default table('ChargeGiftPrice', (row) => {
  for (const [id, [yuan, dollars]] of Object.entries({ ...PRICES, ...TOTALS })) {
    row({ id: Number(id), price_1: yuan, price_2: dollars });
  }
});
