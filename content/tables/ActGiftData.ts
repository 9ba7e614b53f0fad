import { FESTIVALS } from './kit/festivals.ts';
import { coins, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

export default table('ActGiftData', (row) => {
  for (const [id, festival] of FESTIVALS.entries()) {
    row({ id, limit: 2, reward: [coins(300), item(festival.item, 10)] });
  }
});
