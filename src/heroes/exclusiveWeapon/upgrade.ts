import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ExclusiveWeaponUpgrade, HeroData } from '../../base/tables/heroes.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { randomPer } from '../../base/utils/tools/random.ts';
import { GRecord } from '../../record/GRecord.ts';

const { ExWeaponInfo, ItemId, ResType } = GD;

export const weaponLevel = (heroId: number): number => GRecord.getExWeaponInfo(heroId)[ExWeaponInfo.Lv];

export const weaponChips = (heroId: number): number => GRecord.getExWeaponInfo(heroId)[ExWeaponInfo.Chip];

/** The stone that the weapons of a hero's class take. */
export const stoneOf = (hero: HeroData): number => ItemId.ExWeaponStone0 + hero.type;

/** The price and chance of the weapon's next level; null at the top level. */
export const nextUpgrade = (heroId: number): ExclusiveWeaponUpgrade | null =>
  DBManager.getExclusiveWeaponUpgrade(weaponLevel(heroId));

/** The most luck that the next attempt can use. Each item adds one percent. */
export function luckLimit(heroId: number): number {
  const upgrade = nextUpgrade(heroId);
  return upgrade ? Math.min(100 - upgrade.per, GRecord.getResItemCount(ItemId.ExWeaponLuck)) : 0;
}

export const priceOf = (hero: HeroData, upgrade: ExclusiveWeaponUpgrade, luck: number): ResInfo[] =>
  [
    { type: ResType.ExWeapon, id: hero.id, count: upgrade.wChip },
    { type: ResType.Item, id: stoneOf(hero), count: upgrade.stone },
    { type: ResType.Hero, id: hero.id, count: upgrade.hChip },
    { type: ResType.Item, id: ItemId.ExWeaponLuck, count: luck },
  ].filter(({ count }) => count > 0);

/**
 * Pays for an attempt that the player can afford, and rolls it. Returns the index of the raised property, or null if
 * the attempt fails. Price and result are saved on the device at once, so a reload neither loses nor repeats the roll.
 */
export function attemptUpgrade(hero: HeroData, upgrade: ExclusiveWeaponUpgrade, luck: number): number | null {
  return GRecord.savingOnce(() => {
    const raised = randomPer(upgrade.per + luck) ? GRecord.upgradeExWeapon(hero.id) : null;
    // `upgradeExWeapon` has taken the price of a success, all but the luck. A failure costs the same.
    if (raised === null) {
      GRecord.reduceResExWeapon(hero.id, upgrade.wChip, false, false);
      GRecord.reduceResItem(stoneOf(hero), upgrade.stone, false, false);
      GRecord.reduceHeroExp(hero.id, upgrade.hChip, false);
    }
    GRecord.reduceResItem(ItemId.ExWeaponLuck, luck, false, false);
    GRecord.saveGameRecord(false);
    return raised;
  });
}
