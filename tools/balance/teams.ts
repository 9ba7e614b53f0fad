// Builds a team of a given power. After the last level it grows by rarer heroes, relics, exclusive weapons and gear.
import { GEAR_TIERS, gearId, leafId, relicGearId } from '../../content/tables/kit/gearIds.ts';
import { range } from '../../content/tables/kit/range.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../src/record/rowsOf.ts';
import { dress } from './town.ts';
import { become } from './worlds.ts';

const { EqpIdx, ItemId, Rare, ResType } = GD;

const TOP_LEVEL = 100;
/** The highest levels of a relic, an exclusive weapon and a leaf. */
const TOP = { relic: 50, weapon: 50, leaf: 100 };
const VETERAN_STEPS = 16;
const PLENTY = 10_000;

function wearRelic(relic: number, hero: number, level: number): void {
  for (const slot of range(0, 3)) {
    GRecord.addResEquip(ResType.RemainsEquip, relicGearId(relic, slot, Rare.Orange), { save: false, toast: false });
    const piece = GRecord.getResEquip(ResType.RemainsEquip).at(-1) ?? [];
    GRecord.setRemainsEquip(relic, slot, piece[EqpIdx.UUid]);
  }
  GRecord.setRemainsLv(relic, level);
  GRecord.setRemainsHero(relic, hero);
}

function raiseWeapon(hero: number, level: number): void {
  const row = DBManager.getHeroData(hero);
  if (!row || !DBManager.getExclusiveWeaponData(hero)) return;
  GRecord.addResExWeapon(hero, PLENTY, { save: false, toast: false });
  GRecord.addResItem(ItemId.ExWeaponStone0 + row.type, PLENTY, { save: false, toast: false });
  GRecord.addHeroExp(hero, PLENTY, { save: false, toast: false });
  for (let done = 0; done < level; done++) GRecord.upgradeExWeapon(hero);
}

/** Makes the player one of the last level who has come a `share` of the way, 0 to 1, to all that can still be gained. */
function becomeVeteran(share: number): void {
  const part = (top: number) => Math.ceil(share * top);
  become(TOP_LEVEL);
  // The rarest heroes come last. Each one at a high level also helps those of the same camp.
  const heroes = rowsOf('HeroData')
    .filter(({ heroType }) => !heroType)
    .sort((one, other) => one.rare - other.rare);
  for (const { id } of heroes.slice(0, part(heroes.length))) {
    GRecord.addHeroExp(id, 1, { save: false, toast: false });
    GRecord.setHeroLv(id, TOP_LEVEL);
  }
  const tier = Math.max(...GEAR_TIERS);
  for (const job of range(0, 2)) {
    for (const slot of range(0, 1)) {
      for (const _ of range(1, part(4)))
        GRecord.addResEqp(gearId(tier, job, slot, Rare.Red), { save: false, toast: false });
    }
  }
  for (const slot of range(0, 6).slice(0, part(7)))
    GRecord.addResTreeEqp(leafId(tier, slot, Rare.Orange), { save: false, toast: false });
  dress();
  for (const leaf of GRecord.getAllTreeEquip()) {
    GRecord.setEnhanceEqpLvE(ResType.TreeEquip, leaf[EqpIdx.UUid], part(TOP.leaf));
  }
  for (const [index, hero] of MainHeroManager.getSelectedHero().entries()) {
    wearRelic(index, hero, part(TOP.relic));
    raiseWeapon(hero, part(TOP.weapon));
  }
  MainHeroManager.calcAllProp();
}

const teamPower = () => MainHeroManager.getTeamPower();

/** The lowest step, 1 to `steps`, at which `prepare` gives this power, or the last. The player is left at that step. */
function searchStep(steps: number, prepare: (step: number) => void, power: number): number {
  let [low, high] = [0, steps];
  while (high - low > 1) {
    const middle = Math.ceil((low + high) / 2);
    prepare(middle);
    if (teamPower() < power) low = middle;
    else high = middle;
  }
  prepare(high);
  return high;
}

/** Makes the player a usual one whose team has about this power, or the strongest there is. */
export function reachPower(power: number): void {
  const level = searchStep(TOP_LEVEL, become, power);
  if (level === TOP_LEVEL && teamPower() < power) {
    searchStep(VETERAN_STEPS, (step) => becomeVeteran(step / VETERAN_STEPS), power);
  }
  // Power leaps with each further hero and tier of gear; the heroes' levels make up the difference.
  for (let heroLevel = level - 1; heroLevel >= 1 && teamPower() > 1.02 * power; heroLevel--) {
    for (const hero of MainHeroManager.getSelectedHero()) GRecord.setHeroLv(hero, heroLevel);
    MainHeroManager.calcAllProp();
  }
}
