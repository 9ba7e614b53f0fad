import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { clearFields } from '../calendar/clearFields.ts';
import { getter } from '../fields.ts';
import { addResItem } from '../resources/addResItem.ts';
import { checkResItem, getResItemCount } from '../resources/items.ts';
import { getPacked, setPacked } from '../saving/packed.ts';
import { savingOnce } from '../saving/save.ts';
import { countGiftDailyTask, countGiftWeeklyTask } from '../tasks/counting.ts';
import { GIFT_LEVEL_POINTS } from './giftLevels.ts';
import { getCurGiftDate, removeItems, takeUpSeason } from './seasons.ts';

// The gift pass has a free track 0 and the paid tracks 1 and 2. A `paidTrack` argument counts the paid ones from 0.

const { PrincessGift, giftReward1, giftReward2 } = GD.ItemId;

const PAID = [giftReward1, giftReward2];
const TRACKS = ['giftRF0', 'giftRF1', 'giftRF2'] as const;
type Track = (typeof TRACKS)[number] | undefined;

export const getGiftValue = (): number => getResItemCount(PrincessGift);
export const addGiftValue = (points: number): ResInfo[] => addResItem(PrincessGift, points);

/** The level of the pass, from 1. */
export const getGiftLevel = (): number => Math.floor(getGiftValue() / GIFT_LEVEL_POINTS) + 1;

/** How much of the level is done, from 0 to 1. */
export const getGiftProgress = (): number => (getGiftValue() % GIFT_LEVEL_POINTS) / GIFT_LEVEL_POINTS;

/** Whether a paid track was bought: 0 the advanced one, 1 the luxury one. */
export const isGiftROn = (paidTrack: number): boolean => paidTrack in PAID && checkResItem(PAID[paidTrack], 1);

/** Whether the reward of a level was taken. */
export function isGiftRGotten(level: number, track: number): boolean {
  const field: Track = TRACKS[track];
  return field !== undefined && getPacked(field, level) === 1;
}

/** Marks the reward of a level as taken; it is saved with the reward. */
export function setGiftRGotten(level: number, track: number): void {
  const field: Track = TRACKS[track];
  if (field) setPacked(field, level, 1);
}

// --- seasons

/** The season that the player's gift pass belongs to. */
export const getGiftV = getter('giftV');

/** Takes up a new season if one has begun. The daily reset calls it. */
export function initGiftData(save = true): void {
  const season = getCurGiftDate();
  if (season) takeUpSeason('giftPass', season.version, { begin: clearGiftRecord, save });
}

/** Clears the progress of the last season. The caller stores the new version. */
export function clearGiftRecord(): void {
  savingOnce(() => {
    clearFields('giftPass');
    removeItems(PrincessGift, ...PAID);
    // Today's login also counts for the new season.
    countGiftDailyTask(GD.TaskId.Login);
    countGiftWeeklyTask(GD.TaskId.Login);
  });
}
