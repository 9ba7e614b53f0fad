import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { gameRecord } from '../live.ts';
import { getDiffMax } from '../progress/difficulty.ts';
import { _setArray, _setImportantKeyArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import { TalentEffect } from './talentEffects.ts';
import { getTalentAdvValue } from './talents.ts';

const NONE = -1;
const HIGHEST_DIFFICULTY = 9;

/** A relic's level: -1 before it is found, 0 until it is active. */
export const getRemainsLv = (relic: number): number => gameRecord.remainsLv[relic] ?? NONE;

/** Whether a relic is active. */
export const hasRemains = (relic: number): boolean => getRemainsLv(relic) > 0;

export const setRemainsLv = (relic: number, level: number): boolean =>
  _setImportantKeyArray('remainsLv', relic, level, NONE);

export function addRemainsLv(relic: number, levels = 1, save = true): void {
  if (setRemainsLv(relic, getRemainsLv(relic) + levels)) _saveGameRecord(save);
}

/** How much of its material the next level of a relic costs; 0 for one that is not active or at the top. */
export function getRemainsCost(relic: number): number {
  const level = getRemainsLv(relic);
  return level > 0 ? (DBManager.getUpgradeData(level)?.countM ?? 0) : 0;
}

/** The relic that a hero wears, or -1. */
export const getHeroRemains = (hero: number): number => gameRecord.remainsHero.indexOf(hero);

/** The hero who wears a relic, or -1. */
export const getRemainsHero = (relic: number): number => gameRecord.remainsHero[relic] ?? NONE;

export function setRemainsHero(relic: number, hero: number): boolean {
  const isSet = _setArray(gameRecord.remainsHero, relic, hero, NONE);
  _saveGameRecord(isSet);
  return isSet;
}

/** The world, 1 to 10, whose relics a material improves. */
const worldOf = (material: number): number => material - GD.ItemId.RelicUpRes + 1;

/** The daily limit of a relic material. It grows with the world's highest difficulty. */
export function getRelicUpMax(material: number): number {
  const world = worldOf(material);
  const row = DBManager.getWorldLevelData(10 * world + Math.min(getDiffMax(world), HIGHEST_DIFFICULTY));
  const percent = getTalentAdvValue(TalentEffect.materialLimit(world), 100);
  return Math.floor(((row?.dayMax ?? 0) * percent) / 100);
}

/** The multiplier on a relic material from expeditions. */
export const getRelicUpEff = (material: number): number =>
  Math.floor(getTalentAdvValue(TalentEffect.materialYield(worldOf(material)), 100) / 100);
