import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { wholePart } from '../../base/utils/tools/numbers.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { TalentEffect } from '../../record/heroes/talentEffects.ts';

const LEVELS_PER_TIER = 15;
const HIGHEST_TIER = 3;

/** The relic material that a world's expedition brings. */
export const materialOf = (world: number): number => GD.ItemId.RelicUpRes + world - 1;

export const isRunning = (world: number): boolean => GRecord.getExpediteSec(world) !== 0;

/** The seconds that the expedition has been away, up to its full time. One that has not left counts as complete. */
export function secondsAway(world: number): number {
  const seconds = ServerTool.secTimeStamp - GRecord.getExpediteSec(world);
  return Math.max(0, Math.min(seconds, DbHelper.getConstNumber('EXPEDITE_TIME')));
}

export const shareDone = (world: number): number => secondsAway(world) / DbHelper.getConstNumber('EXPEDITE_TIME');

function heroFactor(hero: number): number {
  const factors = DbHelper.getConstArray('EXPEDITE_HERO');
  const tier = Math.min(Math.floor(GRecord.getHeroLv(hero) / LEVELS_PER_TIER), HIGHEST_TIER);
  return (factors[DBManager.getHeroData(hero)?.rare ?? -1] ?? 0) * factors[tier];
}

/** What the expedition has found by now, or will find if it has not left. The daily limit is not applied. */
export function calculateRewardNum(world: number): number {
  const material = materialOf(world);
  const base = GRecord.getRelicUpMax(material) * DbHelper.getConstNumber('EXPEDITE') * GRecord.getRelicUpEff(material);
  const party = GRecord.getExpediteHeroIdArray(world).reduce((sum, hero) => sum + heroFactor(hero), 0);
  const percent = GRecord.getTalentAdvValue(TalentEffect.expeditionBonus(world), 100);
  return wholePart((base * party * shareDone(world) * percent) / 100);
}

/** How much of the world's material the day still allows. */
export function leftToday(world: number): number {
  const material = materialOf(world);
  return Math.max(0, GRecord.getRelicUpMax(material) - GRecord.getLimNum(material));
}
