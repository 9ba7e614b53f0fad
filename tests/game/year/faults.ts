/*
 * Searches the current game record for values that break the game's rules and returns sentences
 * that say what is wrong, so an empty list means that nothing was found. Three generators look at
 * number ranges, at gear and at where heroes are placed, all reading the same live record.
 * findFaults runs them one after the other and joins what they yield.
 */
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { GameRecord } from '../../../src/record/GameRecord.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';

const { Equip, TreeEquip, RemainsEquip } = GD.ResType;

/** The lowest and the highest number that a field may hold anywhere in it. */
type Bounds = Partial<Record<keyof GameRecord, readonly [lowest: number, highest: number]>>;

/**
 * Built anew for each check, since the highest lcDay is the login day at that moment.
 */
const createBounds = (): Bounds => {
  const levels = rowsOf('LevelData').length;
  const ads = DbHelper.getConstNumber('PUB_AD_COUNT');
  return {
    ...{ iLv: [1, levels], heroLv: [0, levels], remainsLv: [-1, levels], resItem: [0, 1e9], resMap: [0, 1e9] },
    ...{ lcDay: [1, GRecord.getLoginDay()], nsDay: [-1, 30], difficulty: [0, 9], diffMaxs: [0, 10] },
    ...{ pubCount: [0, 10], pubUpCount: [0, 10], pubWCount: [0, 10], pubBonus: [2, 3], pubUpBonus: [2, 3] },
    ...{ pubAdCount: [0, ads], pubUpAdCount: [0, ads], pubWAdCount: [0, ads], chestSeed: [0, 233_279] },
    ...{ afkIndex: [0, 9], ashramLv: [1, 4], bountyCur: [-1, 2], chAbAward: [-2, 999], pCounts: [-99, 99] },
  };
};

/** These also hold half days. */
const FRACTIONS: readonly (keyof GameRecord)[] = ['signIn1', 'nsSignIn', 'nsPaybackDay'];

/**
 * Walks nested arrays and objects into one shared list: [1, { a: 2 }] gives 1 and 2. Strings,
 * booleans and null add nothing.
 */
function numbersIn(value: unknown, found: number[] = []): number[] {
  if (typeof value === 'number') found.push(value);
  else if (typeof value === 'object' && value !== null) for (const part of Object.values(value)) numbersIn(part, found);
  return found;
}

function* outOfBounds(): Generator<string> {
  const bounds = createBounds();
  for (const [field, value] of Object.entries(GRecord.gameRecord) as [keyof GameRecord, unknown][]) {
    // A field without bounds of its own must still stay between -1 and the largest integer that a
    // number holds exactly.
    const [lowest, highest] = bounds[field] ?? [-1, Number.MAX_SAFE_INTEGER];
    const parts = FRACTIONS.includes(field) ? 2 : 1;
    // Doubling lets halves through: 2.5 becomes 5, while 2.25 becomes 4.5 and is reported. Only
    // the first wrong number of a field is named.
    const wrong = numbersIn(value).find((n) => !(n >= lowest && n <= highest && Number.isInteger(n * parts)));
    if (wrong !== undefined) yield `${field} holds ${wrong}`;
  }
}

const hasTwice = (list: readonly number[]): boolean => new Set(list).size < list.length;
/**
 * Negative entries count as empty places; left in, two of -1 would look like a duplicate.
 */
const taken = (places: readonly number[]): number[] => places.filter((id) => id >= 0);

function* wrongGear(): Generator<string> {
  const { heroEqp0, heroEqp1, treeEqp, remainsEqp } = GRecord.gameRecord;
  const worn = { [Equip]: [heroEqp0, heroEqp1], [TreeEquip]: [treeEqp], [RemainsEquip]: remainsEqp };
  for (const kind of [Equip, TreeEquip, RemainsEquip] as const) {
    const uuids = GRecord.getResEquip(kind).map(([uuid]) => uuid);
    // Uuids must rise strictly, so 3, 5, 5 fails just as 5, 3 does.
    if (uuids.some((uuid, index) => index > 0 && uuid <= uuids[index - 1])) yield `gear ${kind} is out of order`;
    const used = taken(worn[kind].flat());
    if (hasTwice(used)) yield `gear ${kind} is worn twice`;
    if (used.some((uuid) => !uuids.includes(uuid))) yield `gear ${kind} is worn but gone`;
  }
}

function* wrongPlaces(): Generator<string> {
  const { ashramHero, afkIdArr, heroActEx, remainsHero } = GRecord.gameRecord;
  const expeditions = GRecord.getAllExpediteHeroId();
  for (const [name, heroes] of Object.entries({ ashramHero, afkIdArr, remainsHero, expeditions })) {
    if (hasTwice(taken(heroes))) yield `${name}: somebody is there twice`;
  }
  // Only one level is flattened, so each team stays a list of its own and a hero in two teams is
  // no fault here.
  for (const team of heroActEx?.flatMap((teams) => teams ?? []) ?? []) {
    if (hasTwice(team) || !team.every(GRecord.hasHero)) yield `a team of ${team}`;
    if (team.length > MainHeroManager.getAllProp(GD.Prop.SelectHeroMax)) yield `a team of ${team.length}`;
  }
}

/** What no record may ever hold. */
export const findFaults = (): string[] => [...outOfBounds(), ...wrongGear(), ...wrongPlaces()];
