import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { CardData, CardRewardData } from '../../base/tables/shop.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { gameRecord } from '../live.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';
import { changeGuarded } from '../saving/guard.ts';
import type { CardState } from '../shapes.ts';
import type { GainOptions } from './gainOptions.ts';
import { grant } from './gains.ts';

// A privilege card pays once a day, when the player collects it. Its days are the collections that are left.

/** The days of a card that never runs out. */
export const FOR_LIFE = -1;
const NO_CARD: CardState = [0, 0];

const cardOf = (id: number): CardState => gameRecord.resCard[id] ?? NO_CARD;

const setCard = (id: number, ...card: CardState): boolean =>
  changeGuarded('resCard', () => _setArray(gameRecord.resCard, id, card, NO_CARD));

/** Days left; -1 for a lifelong card. */
export const getCardDay = (id: number): number => cardOf(id)[0];

export const checkCardTodayGet = (id: number): boolean => cardOf(id)[1] === 1;

/** Whether today's reward can be collected. */
export const checkCardReward = (id: number): boolean => getCardDay(id) !== 0 && !checkCardTodayGet(id);

/** The card's reward row for this channel. */
export const getDbCardRewardData = (card: CardData): CardRewardData | null =>
  rowsOf('CardRewardData').findLast((row) => row.group === card.group && isAvailable(row)) ?? null;

/** Credits the purchase of a card and what comes with it. */
export function addResCard(id: number, { save, toast = true, out = [] }: GainOptions = {}): ResInfo[] {
  const row = DBManager.getCardData(id);
  const rewards = row && getDbCardRewardData(row);
  if (!rewards) return out;
  const [days, taken] = cardOf(id);
  setCard(id, days === FOR_LIFE || row.count === FOR_LIFE ? FOR_LIFE : days + row.count, taken);
  grant(rewards.buyReward, { save, toast, out, gainPath: GD.GainPath.Recharge });
  if (toast) GConfig.emitEvent(GD.OnMessage.ShowGetResToast, GD.ResType.Card, id, 1);
  return addResInfoByParam(GD.ResType.Card, id, 1, out);
}

/** Takes today's collection; the caller grants the reward and saves. False when there is none. */
export function getCardReward(id: number): boolean {
  if (!checkCardReward(id)) return false;
  const days = getCardDay(id);
  return setCard(id, days === FOR_LIFE ? FOR_LIFE : days - 1, 1);
}

/** Daily reset: every card can be collected again. */
export function refreshCard(): void {
  changeGuarded('resCard', () => {
    gameRecord.resCard = gameRecord.resCard.map((_, id) => [getCardDay(id), 0]);
  });
}
