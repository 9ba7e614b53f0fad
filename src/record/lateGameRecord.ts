import { getTimeDateIntTag } from '../base/utils/tools/dates.ts';
import { arrayToHexStr } from '../base/utils/tools/hexFields.ts';
import { engine } from '../engine/index.ts';
import { defaultGameRecord } from './defaultGameRecord.ts';
import type { GameRecord } from './GameRecord.ts';

const WORLDS = 11;
const HEROES = 40;

const listOf = <T>(length: number, make: (index: number) => T): T[] =>
  Array.from({ length }, (_, index) => make(index));

/** Flags or small numbers of the same width, all in use. */
const packed = (length: number, width = 1) =>
  arrayToHexStr(
    listOf(length, (index) => index + 1),
    width,
  );

/** A bag of gear with five properties each. */
const bag = (length: number) => listOf(length, (uuid) => [uuid, 100 + (uuid % 80), ...listOf(5, (i) => 40 + uuid + i)]);

/** The largest realistic record, for tests and benchmarks. */
export function lateGameRecord(): GameRecord {
  const today = getTimeDateIntTag();
  const now = engine.platform.now();
  return {
    ...defaultGameRecord(),
    isNew: 0,
    firstLogin: 20240115,
    dateTag: today,
    lDay: 700,
    lcDay: 90,
    iLv: 80,
    world: 10,
    difficulty: listOf(WORLDS, () => 9),
    diffMaxs: listOf(WORLDS, () => 10),
    diffAwards: packed(10 * WORLDS),
    resItem: listOf(1044, (id) => (id % 3 === 0 ? 7_000_000 + id : id)),
    resTime: [now + 86_400_000],
    resCard: listOf(3, () => [-1, 1]),
    resEqp: bag(600),
    resTreeEqp: bag(400),
    resRemainsEqp: bag(400),
    exWeapon: listOf(HEROES, (hero) => [10 + hero, 250, 40, 1, 10, 10, 10, 9, 8]),
    eqpLock: packed(200, 10),
    treeEqpLock: packed(100, 10),
    remainsEqpLock: packed(100, 10),
    resMap: listOf(600, () => 4),
    iaOpen: packed(2600),
    iaPut: listOf(30, (id) => [2400 + id, 500, 500, 20]),
    pCounts: listOf(12, (id) => id),
    events: listOf(400, () => 1),
    talAdv: packed(200),
    heroActEx: listOf(5, () => listOf(4, () => listOf(8, (hero) => 10 + hero))),
    heroLv: listOf(310, (id) => (id >= 10 && id < 10 + HEROES ? 120 : 0)),
    heroExp: listOf(310, (id) => 10 * id),
    heroEqp0: listOf(10 + HEROES, (id) => (id < 10 ? -1 : id)),
    heroEqp1: listOf(10 + HEROES, (id) => (id < 10 ? -1 : 100 + id)),
    remainsLv: listOf(WORLDS, () => 60),
    remainsHero: listOf(WORLDS, (relic) => 10 + relic),
    remainsEqp: listOf(WORLDS, (relic) => listOf(4, (slot) => 4 * relic + slot)),
    treeEqp: listOf(8, (slot) => slot),
    treeEqpLvE: Object.fromEntries(listOf(400, (uuid) => [`u${uuid}`, uuid % 20])),
    mainTaskArr: listOf(WORLDS, () => listOf(10, (difficulty) => [300 + difficulty, 12])),
    dailyTask: listOf(30, () => -1),
    weeklyTask: listOf(30, () => -1),
    unlockFunc: listOf(33, (id) => id) as GameRecord['unlockFunc'],
    signInMon: Object.fromEntries(
      [2024, 2025, 2026].map((year) => [
        `y${year}`,
        Object.fromEntries(listOf(12, (month) => [`m${month + 1}`, listOf(31, () => 1)])),
      ]),
    ),
    battlePassR0: packed(200),
    battlePassR1: packed(200),
    funds: listOf(3, () => packed(100)),
    fundRec: listOf(3, () => packed(100)),
    workPlaceDataArr: listOf(36, (index) => ({ index, level: 200, grade: 3, unitPrice: [740, 6], unitTime: 2.5 })),
    exploredMap: listOf(60, (id) => id),
    exploredEntry: listOf(200, (entry) => [entry, listOf(5, (foe) => 1000 + foe)]),
    exploredReward: listOf(60, () => true),
  };
}
