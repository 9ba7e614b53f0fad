import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ActBingoData } from '../../base/tables/season.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { generateArray } from '../../base/utils/tools/lists.ts';
import { canHappen, getRandomArray, getRandomSingle, randomInt } from '../../base/utils/tools/random.ts';
import { gameRecord } from '../live.ts';
import { grant } from '../resources/gains.ts';
import { saveGameRecord } from '../saving/save.ts';

// The rules of a festival's bingo game, on the board in the record.

const { ItemId, ResType } = GD;

export const SIDE = 5;
export const CARD_COUNT = SIDE * SIDE;
/** The value of `actPro` once the reward for many draws is taken. */
export const PROGRESS_CLAIMED = -1;

/** A card's value is this plus its coins; below it, the value is a number of diamonds. */
const COIN_BASE = 100;
/** The granted form of tag 0, which has no negative. */
const GRANTED_ZERO = -99;
const STRAIGHT_LINES = 2 * SIDE;

const cellsFrom = (first: number, step: number): number[] =>
  Array.from({ length: SIDE }, (_, index) => first + index * step);

/** The cells of each line: rows, columns, and the diagonals from the top right and from the top left. */
export const LINES: readonly (readonly number[])[] = [
  ...cellsFrom(0, SIDE).map((first) => cellsFrom(first, 1)),
  ...cellsFrom(0, 1).map((first) => cellsFrom(first, SIDE)),
  cellsFrom(SIDE - 1, SIDE - 1),
  cellsFrom(0, SIDE + 1),
];

/** Whether a card is turned, or a line's reward granted. */
export const isGet = (value: number): boolean => value < 0;
export const getCurrencyId = (card: number): number => (Math.abs(card) >= COIN_BASE ? ItemId.Coin : ItemId.Diamond);
export const getCurrencyCount = (card: number): number =>
  Math.abs(card) - (getCurrencyId(card) === ItemId.Coin ? COIN_BASE : 0);
export const getRewardId = (tag: number): number => (tag === GRANTED_ZERO ? 0 : Math.abs(tag));
export const getRewardGetTag = (index: number): number => (index === 0 ? GRANTED_ZERO : -index);

export const cardReward = (card: number): ResInfo => ({
  type: ResType.Item,
  id: getCurrencyId(card),
  count: getCurrencyCount(card),
});

export const lineReward = (game: ActBingoData, line: number): ResInfo =>
  (line < STRAIGHT_LINES ? game.reward0 : game.reward1)[getRewardId(gameRecord.actBgReward[line])];

/** How many cards of the board are turned. */
export const getCurLotteryCount = (): number => gameRecord.actBgGrid.filter(isGet).length;

/** The next draw's entry of a list of costs. After a full board comes the first draw of a new one. */
export const nextCost = (costs: readonly number[]): number => costs[getCurLotteryCount() % CARD_COUNT];

/** Deals new cards and line rewards, and saves. */
export function refreshGameBingoData({ diamondPer, diamondCount, coinCount, reward0, reward1 }: ActBingoData): void {
  gameRecord.actBgGrid = Array.from({ length: CARD_COUNT }, () =>
    canHappen(diamondPer)
      ? randomInt(diamondCount[0], diamondCount[1])
      : COIN_BASE + randomInt(coinCount[0], coinCount[1]),
  );
  gameRecord.actBgReward = [
    ...getRandomArray([...reward0.keys()], STRAIGHT_LINES),
    ...getRandomArray([...reward1.keys()], LINES.length - STRAIGHT_LINES),
  ];
  saveGameRecord();
}

/** The cell of the next draw: the festival's first draws are fixed, later ones random. */
function randomGridId(): number {
  const hidden = generateArray(0, CARD_COUNT - 1).filter((cell) => !isGet(gameRecord.actBgGrid[cell]));
  const fixed = DbHelper.getConstArray('BINGO_STEP')[gameRecord.actPro];
  return hidden.includes(fixed) ? fixed : (getRandomSingle(hidden) ?? 0);
}

/** Marks the lines that have just become complete as granted, and returns them. */
function checkConnect(): number[] {
  const { actBgGrid: cards, actBgReward: tags } = gameRecord;
  const completed = [...LINES.keys()].filter(
    (line) => !isGet(tags[line]) && LINES[line].every((cell) => isGet(cards[cell])),
  );
  for (const line of completed) tags[line] = getRewardGetTag(tags[line]);
  return completed;
}

export interface Draw {
  cell: number;
  prize: ResInfo;
  lines: number[];
  lineGains: ResInfo[];
}

/** Turns a card, grants it and the lines that it completes, and saves. The caller pays in the same `savingOnce`. */
export function drawCard(game: ActBingoData): Draw {
  const cell = randomGridId();
  gameRecord.actBgGrid[cell] *= -1;
  const prize = cardReward(gameRecord.actBgGrid[cell]);
  grant([prize], { save: false, toast: false });
  const lines = checkConnect();
  const rewards = lines.map((line) => lineReward(game, line));
  const lineGains = grant(rewards, { save: false, toast: false });
  if (gameRecord.actPro !== PROGRESS_CLAIMED) gameRecord.actPro++;
  saveGameRecord();
  return { cell, prize, lines, lineGains };
}
