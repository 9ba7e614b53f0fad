import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { FOR_LIFE } from '../../record/resources/cards.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { GOOD, WHITE } from '../../screens/kit/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import { isCardActive } from './cards.ts';

/** A privilege card on the shop's card page. It opens the card's dialog. */
export class CptCardTile extends Component {
  index = 0;
  goods!: Node;
  days!: Label;
  state!: Label;
  rebateTag!: Node;
  rebate!: Label;
  dot!: Node;

  refresh(): void {
    const card = DBManager.getCardData(this.index);
    const rewards = card && GRecord.getDbCardRewardData(card);
    this.node.active = Boolean(rewards);
    if (!rewards) return;
    const isActive = isCardActive(card.id);
    const canCollect = GRecord.checkCardReward(card.id);
    for (const box of showGoods(this.goods, rewards.showReward)) box.canClick = false;
    this.days.text = isActive ? daysText(GRecord.getCardDay(card.id)) : '';
    this.state.color = canCollect ? GOOD : WHITE;
    this.state.text = isActive
      ? DictManager.getString(canCollect ? 'lb_can_collect' : 'lb_got')
      : ChannelConfig.getPriceString(card.priceId);
    this.rebateTag.active = !isActive && card.rebates > 0;
    this.rebate.text = DictManager.getFormatString('lb_value_back', `${card.rebates}%`);
    this.dot.active = canCollect;
  }

  onClick(): void {
    GViewTop.loadView('ViewCardInfo', null, (view) => {
      view.index = this.index;
    });
  }
}

const daysText = (days: number): string =>
  days === FOR_LIFE ? DictManager.getString('card_free_tag') : DictManager.getFormatString('lb_mail_expire', days);
