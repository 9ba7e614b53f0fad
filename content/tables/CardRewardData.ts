import { GD } from '../../src/base/define/GD.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const CARDS = [
  { buyReward: [diamonds(300)], reward: [diamonds(40)] },
  // The button of the season pass shows only to those who own the pass, so this card is the way to it.
  { buyReward: [diamonds(300), item(GD.ItemId.VipBattlePass, 1)], reward: [diamonds(20)] },
  { buyReward: [diamonds(600)], reward: [diamonds(90), item(GD.ItemId.RefreshTicket, 1)] },
];

/** In every build, because a card without rewards would be paid for nothing. */
export default table('CardRewardData', (row) => {
  for (const [id, card] of CARDS.entries()) row({ id, group: id, ...card, showReward: card.reward });
});
