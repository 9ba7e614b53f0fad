import { GD } from '../../src/base/define/GD.ts';
import rewards from './CardRewardData.ts';
import { DIAMONDS_PER_YUAN, PRICES } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare } = GD;
const MONTH = 30;
const FOR_LIFE = -1;
const CARDS = [
  { icon: 'lamp_card', rare: Rare.Blue, count: MONTH },
  { icon: 'wick_card', rare: Rare.Purple, count: FOR_LIFE },
  { icon: 'grand_lamp_card', rare: Rare.Orange, count: MONTH },
];

/** The diamonds of a card in percent of those that its price buys. */
function moneysWorth(card: number, days: number, price: number): number {
  const diamondsIn = (list: readonly { id: number; count: number }[] = []) =>
    list.find(({ id }) => id === ItemId.Diamond)?.count ?? 0;
  const { buyReward, reward } = rewards.rows[card];
  const all = diamondsIn(buyReward) + days * diamondsIn(reward);
  return Math.round((100 * all) / (DIAMONDS_PER_YUAN * PRICES[price][0]));
}

export default table('CardData', (row) => {
  for (const [id, card] of CARDS.entries()) {
    const sale = sold(`card_${id}`);
    row({
      id,
      name: `card_name_${id}`,
      desc: `card_desc_${id}`,
      ...card,
      group: id,
      ...sale,
      rebates: card.count > 0 ? moneysWorth(id, card.count, sale.priceId) : 0,
    });
  }
});
