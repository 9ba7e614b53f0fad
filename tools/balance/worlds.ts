import { lairOf } from '../../content/tables/kit/fieldMaps.ts';
import { GEAR_TIERS, gearId, leafId } from '../../content/tables/kit/gearIds.ts';
import { bossOf } from '../../content/tables/kit/mainTasks.ts';
import { range } from '../../content/tables/kit/range.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { fight, foeAt } from './fight.ts';
import { dress } from './town.ts';

/** Heroes of the pub; as many as a level allows go along. */
const TEAM = [0, 30, 110, 170, 210, 50, 80, 160, 190, 130];
/** What a fight costs on the average, in parts of the hp, when three of four are won. */
const FAIR_LOSS = 0.85;

/** Makes everybody as strong as a player of this level usually is, without relics and other late finds. */
export function become(level: number): void {
  GRecord.loadStartRecord();
  GRecord.setUserLv(level, false);
  for (const hero of TEAM) {
    GRecord.addHeroExp(hero, 1, { save: false, toast: false });
    GRecord.setHeroLv(hero, level);
  }
  while ((DBManager.getTalentTopData(GRecord.getCurTopTal())?.level ?? 999) <= level) GRecord.addTopTal(false);
  while ((DBManager.getTalentBottomData(GRecord.getCurBomTal())?.level ?? 999) <= level) GRecord.addBomTal(false);
  const tier = GEAR_TIERS.findLast((wanted) => wanted <= level) ?? 1;
  const rare = level < 40 ? GD.Rare.Blue : GD.Rare.Purple;
  for (const job of [0, 1, 2]) {
    for (const slot of [0, 1])
      for (const _ of TEAM) GRecord.addResEqp(gearId(tier, job, slot, rare), { save: false, toast: false });
  }
  if (tier >= 10)
    for (const slot of range(0, 6)) GRecord.addResTreeEqp(leafId(tier, slot, rare), { save: false, toast: false });
  dress();
}

/** How much stronger the selected team must be to beat a boss fairly; below 1 it is stronger than it needs to be. */
function missingStrength(boss: number, level: number): number {
  let [low, high] = [0.01, 100];
  while (high / low > 1.005) {
    const middle = Math.sqrt(low * high);
    if (fight([foeAt(boss, level)], middle).lost > FAIR_LOSS) low = middle;
    else high = middle;
  }
  return high;
}

interface Step {
  world: number;
  difficulty: number;
  /** What the table recommends. */
  recommended: number;
  /** The power with which a usual team of about that power beats the boss. */
  needed: number;
}

/** Compares the recommended power of all worlds and difficulties with what their bosses ask for. */
export function compareWorlds(): Step[] {
  const rows = [...(DBManager.getDb('WorldLevelData')?.values() ?? [])].sort((one, other) => one.power - other.power);
  const steps: Step[] = [];
  let level = 10;
  become(level);
  for (const { id, world, power, lv } of rows) {
    while (level < 100 && MainHeroManager.getTeamPower() < power) become(++level);
    const has = MainHeroManager.getTeamPower();
    const boss = DBManager.getRankData(lairOf(world).id)?.bossLv ?? 0;
    steps.push({
      world,
      difficulty: id % 10,
      recommended: power,
      needed: has * missingStrength(bossOf(world), boss + lv),
    });
  }
  return steps;
}
