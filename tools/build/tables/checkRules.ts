/*
 * Runs the rule checks of the single areas one after another on the same Checker. Nothing is
 * returned: each check leaves its faults there, and the caller reads them afterwards.
 */
import type { Checker } from './Checker.ts';
import { checkBattle } from './rules/battle.ts';
import { checkChallenges } from './rules/challenges.ts';
import { checkGear } from './rules/gear.ts';
import { checkHeroes } from './rules/heroes.ts';
import { checkItems } from './rules/items.ts';
import { checkSeason } from './rules/season.ts';
import { checkShop } from './rules/shop.ts';
import { checkSystem } from './rules/system.ts';
import { checkTasks } from './rules/tasks.ts';
import { checkTown } from './rules/town.ts';
import { checkWorld } from './rules/world.ts';

/**
 * A new check takes effect only when it is listed here. The order decides only in which order
 * faults are told.
 */
const ROOMS = [
  ...[checkBattle, checkChallenges, checkGear, checkHeroes, checkItems, checkSeason],
  ...[checkShop, checkSystem, checkTasks, checkTown, checkWorld],
];

/** Everything that the game relies on beyond single columns, for tables whose columns are sound. */
export function checkRules(checker: Checker): void {
  for (const checkRoom of ROOMS) checkRoom(checker);
}
