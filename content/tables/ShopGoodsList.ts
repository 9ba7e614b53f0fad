import { PRODUCTS } from './kit/products.ts';
import { table } from './kit/table.ts';

export default table('ShopGoodsList', (row) => {
  for (const [key, [name]] of Object.entries(PRODUCTS)) row({ key, name });
});
