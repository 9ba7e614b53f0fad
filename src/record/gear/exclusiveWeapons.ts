import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { addResInfoByParam, type ResInfo } from '../../base/utils/rewardLists.ts';
import { isPosInt } from '../../base/utils/tools/numbers.ts';
import { getRandomSingle } from '../../base/utils/tools/random.ts';
import { getHeroExp, reduceHeroExp } from '../heroes/roster.ts';
import { gameRecord } from '../live.ts';
import type { GainOptions } from '../resources/gainOptions.ts';
import { checkResItem, reduceResItem } from '../resources/items.ts';
import { isCountable } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import type { ExWeaponEntry } from '../shapes.ts';

const { ExWeaponInfo, ItemId, ResType, OnMessage } = GD;
const TOP_PROPERTY_LEVEL = 10;

const newWeapon = (id: number): ExWeaponEntry => [id, 0, 0, 0, 0, 0, 0, 0, 0];

const find = (id: number): ExWeaponEntry | undefined =>
  gameRecord.exWeapon.find((weapon) => weapon[ExWeaponInfo.Id] === id);

/** Whether the player has a weapon of a class of heroes. */
export const hasExWeapon = (type: number): boolean =>
  gameRecord.exWeapon.some(([id]) => DBManager.getHeroData(id)?.type === type);

/** Credits chips of an exclusive weapon. The first chips create the weapon. */
export function addResExWeapon(id: number, chips = 1, { save, toast = true, out = [] }: GainOptions = {}): ResInfo[] {
  if (!DBManager.getExclusiveWeaponData(id) || !isPosInt(chips, false) || !isCountable(chips)) return out;
  let weapon = find(id);
  if (!weapon) {
    weapon = newWeapon(id);
    gameRecord.exWeapon.push(weapon);
  }
  weapon[ExWeaponInfo.Chip] += chips;
  _saveGameRecord(save);
  if (toast) GConfig.emitEvent(OnMessage.ShowGetResToast, ResType.ExWeapon, id, chips);
  return addResInfoByParam(ResType.ExWeapon, id, chips, out);
}

/** Spends chips; false when there are too few. */
export function reduceResExWeapon(id: number, chips: number, save = true, refresh = true): boolean {
  if (!isPosInt(chips, false)) return true;
  const weapon = find(id);
  if (!weapon || weapon[ExWeaponInfo.Chip] < chips) return false;
  weapon[ExWeaponInfo.Chip] -= chips;
  _saveGameRecord(save);
  if (refresh) GConfig.emitEvent(OnMessage.RefreshItem, id);
  return true;
}

/** Returns a copy of the entry. For a weapon that is not owned, everything but the id is 0. */
export const getExWeaponInfo = (id: number): ExWeaponEntry => [...(find(id) ?? newWeapon(id))];

/** Sets whether the hero's model shows the weapon. */
export function setExWeaponSkin(id: number, isShown: boolean): void {
  const weapon = find(id);
  if (weapon) weapon[ExWeaponInfo.Skin] = isShown ? 1 : 0;
}

/**
 * Pays for the next level and raises one random property. Returns that property's index, 0 if all are at their maximum,
 * or -1 if the upgrade is not possible. Does not save.
 */
export function upgradeExWeapon(id: number): number {
  const weapon = find(id);
  const row = DBManager.getExclusiveWeaponData(id);
  const hero = DBManager.getHeroData(id);
  const cost = weapon && DBManager.getExclusiveWeaponUpgrade(weapon[ExWeaponInfo.Lv]);
  if (!row || !hero || !cost) return -1;
  const stone = ItemId.ExWeaponStone0 + hero.type;
  const canPay =
    weapon[ExWeaponInfo.Chip] >= cost.wChip && checkResItem(stone, cost.stone) && getHeroExp(id) >= cost.hChip;
  if (!canPay) return -1;

  weapon[ExWeaponInfo.Lv]++;
  weapon[ExWeaponInfo.Chip] -= cost.wChip;
  reduceResItem(stone, cost.stone, false, false);
  reduceHeroExp(id, cost.hChip, false);
  const place = getRandomSingle(
    row.props
      .map((_, index) => ExWeaponInfo.Prop0Lv + index)
      .filter((property) => weapon[property] < TOP_PROPERTY_LEVEL),
  );
  if (place === null) return 0;
  weapon[place]++;
  return place - ExWeaponInfo.Prop0Lv;
}
