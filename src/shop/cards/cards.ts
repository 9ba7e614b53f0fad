import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { CardData } from '../../base/tables/shop.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { tell } from '../../screens/top/tell.ts';

/** A card with at most this many days left is about to run out. */
const FEW_DAYS = 4;

const REMINDERS = [
  { card: 0, title: 'lb_month_card_tip', text: 'lb_month_card_tip_content' },
  { card: 2, title: 'lb_premium_month_card_tip', text: 'lb_premium_month_card_tip_content' },
];

const state = resetOnRestart({ wereRemindersChecked: false });

export const cardPicture = (id: number): string => `texture/ui/shop/card_${id}`;

export const isCardActive = (id: number): boolean => GRecord.getCardDay(id) !== 0;

export const hasActiveCard = (): boolean => rowsOf('CardData').some(({ id }) => isCardActive(id));

/** The bundle of all cards and lifelong ad-free time is sold only to players who have none of it. */
export const isBundleForSale = (): boolean => !GRecord.checkAdLifelong() && !hasActiveCard();

/** Takes today's reward of each of these cards that has one, and reveals the gains. */
export function collectCards(cards: readonly CardData[]): void {
  const gains: ResInfo[] = [];
  GRecord.savingOnce(() => {
    for (const card of cards) {
      const rewards = GRecord.getDbCardRewardData(card);
      if (!rewards || !GRecord.getCardReward(card.id)) continue;
      GRecord.grant(rewards.reward, { toast: false, out: gains, gainPath: GD.GainPath.Recharge });
    }
  });
  if (gains.length === 0) return;
  showGains(gains);
  GConfig.emitEvent(GD.OnMessage.RefreshShopTgRed);
}

/** Warns of monthly cards that are about to run out. Only the first call of a run does anything. */
export function remindOfExpiringCards(): void {
  if (state.wereRemindersChecked) return;
  state.wereRemindersChecked = true;
  for (const { card, title, text } of REMINDERS) {
    const days = GRecord.getCardDay(card);
    if (days >= 1 && days <= FEW_DAYS) tell(title, DictManager.getFormatString(text, days));
  }
}
