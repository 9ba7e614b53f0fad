import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { Reward } from '../../base/tables/columns.ts';
import type { BattlePassRewardData } from '../../base/tables/season.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

const { Diamond, PassPoint } = GD.ItemId;

export const LAST_LEVEL = 49;

export const PassLine = { Free: 0, Paid: 1 } as const;
export type PassLine = (typeof PassLine)[keyof typeof PassLine];
export const PASS_LINES = Object.values(PassLine);

export const passLevels = (): BattlePassRewardData[] => rowsOf('BattlePassRewardData');

export const ownsPass = (): boolean => !GRecord.checkBattlePassBuy();

export const isLineOpen = (line: PassLine): boolean => line === PassLine.Free || ownsPass();

/** The season's own rewards replace those of the first and the last level. */
export function passRewardOf(row: BattlePassRewardData, line: PassLine): Reward {
  const season = GRecord.getCurBattlePass();
  if (season && row.id === 0) return [season.reward0A, season.reward0B][line];
  if (season && row.id === LAST_LEVEL) return [season.reward50A, season.reward50B][line];
  return [row.reward0, row.reward1][line];
}

export const isClaimed = (level: number, line: PassLine): boolean =>
  line === PassLine.Free ? !GRecord.checkBattlePassReward0(level) : !GRecord.checkBattlePassReward1(level);

/** Reached and unclaimed, whether or not the line is open. */
export const isDue = (level: number, line: PassLine): boolean =>
  level <= GRecord.getBattlePassLv() && !isClaimed(level, line);

const claimableLevels = (line: PassLine) => (isLineOpen(line) ? passLevels().filter(({ id }) => isDue(id, line)) : []);

export const hasPassRewardWaiting = (): boolean => PASS_LINES.some((line) => claimableLevels(line).length > 0);

export const isBattlePassEmpty = (): boolean =>
  passLevels().every(({ id }) => PASS_LINES.every((line) => isClaimed(id, line)));

/** Claims every reached level of a line, and returns the gains; null when nothing was due. */
export function tryGetAllReward(line: PassLine): ResInfo[] | null {
  const due = claimableLevels(line);
  if (due.length === 0) return null;
  const markClaimed = line === PassLine.Free ? GRecord.getBattlePassReward0 : GRecord.getBattlePassReward1;
  return GRecord.savingOnce(() => {
    for (const { id } of due) markClaimed(id);
    const rewards = due.map((row) => passRewardOf(row, line));
    return GRecord.grant(rewards, { toast: false });
  });
}

export const pointsPerLevel = (): number => DbHelper.getConstNumber('BATTLE_PASS_EXP');
export const levelPrice = (): number => DbHelper.getConstNumber('BATTLE_PASS_LV_UP_COST');

/** Buys one level's points for diamonds; false when they are lacking. */
export const buyPassLevel = (): boolean =>
  GRecord.savingOnce(() => {
    if (!GRecord.reduceResItem(Diamond, levelPrice())) return false;
    GRecord.addResItem(PassPoint, pointsPerLevel(), { toast: false });
    return true;
  });

/** Old records are owed their claimed paid rewards once more, except diamonds. Null when nothing is owed. */
export function compensatePass(): ResInfo[] | null {
  if (!ownsPass() || !GRecord.getTagBpr()) return null;
  const rewards = passLevels()
    .filter(({ id }) => id <= GRecord.getBattlePassLv() && isClaimed(id, PassLine.Paid))
    .map((row) => passRewardOf(row, PassLine.Paid))
    .filter(({ type, id }) => type !== GD.ResType.Item || id !== Diamond);
  return GRecord.savingOnce(() => {
    GRecord.removeTagBpr();
    return GRecord.grant(rewards, { toast: false });
  });
}
