import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { EquipEntry } from '../../record/shapes.ts';

const { ItemId, ResType } = GD;

/** One slot of a hero, of the tree or of a relic. */
export interface WearingSlot {
  worn(): EquipEntry;
  candidates(): EquipEntry[];
  /** -1 takes the piece off. */
  wear(uuid: number): boolean;
  /** The toast that refuses a piece of this level; null if it may be worn. */
  refusal(level: number): string | null;
  markSeen(uuid: number): void;
  /** Applies what is worn to the attributes. */
  recalculate(): void;
  /** The item whose hint tells where such gear is found. */
  showItem: number;
}

function recalculateHero(hero: number): void {
  if (hero < 0) return;
  MainHeroManager.calcHeroAllProp(hero);
  MainHeroManager.calcTeamPower(true);
}

const heroSlot = (hero: number, slot: number): WearingSlot => ({
  worn: () => (slot === 0 ? GRecord.getHeroEquip0 : GRecord.getHeroEquip1)(hero),
  candidates: () => EquipManager.getAllEquipByHero(hero, slot),
  wear: (uuid) => (slot === 0 ? GRecord.setHeroEquip0 : GRecord.setHeroEquip1)(hero, uuid),
  refusal: (level) => (GRecord.getHeroLv(hero) < level ? 'toast_hero_lv_not_enough' : null),
  markSeen: (uuid) => GRecord.setEquipRed(uuid, false),
  recalculate() {
    recalculateHero(hero);
    GConfig.emitEvent(GD.OnMessage.RefreshWeaponSkin, hero);
  },
  showItem: ItemId.EquipHeroShow,
});

const TREE_SHOW_ITEMS: Readonly<Record<number, number>> = { 6: ItemId.EquipTree2Show, 7: ItemId.EquipTree3Show };

const treeSlot = (slot: number): WearingSlot => ({
  worn: () => GRecord.getTreeEquip(slot),
  candidates: () => EquipManager.getAllTreeEquipByType(slot),
  wear: (uuid) => GRecord.setTreeEquip(slot, uuid),
  refusal: (level) => (GRecord.getUserLv() < level ? 'toast_user_lv_not_enough' : null),
  markSeen: (uuid) => GRecord.setTreeEquipRed(uuid, false),
  recalculate: () => MainHeroManager.calcAllProp(true),
  showItem: TREE_SHOW_ITEMS[slot] ?? ItemId.EquipTree1Show,
});

const relicSlot = (relic: number, slot: number): WearingSlot => ({
  worn: () => GRecord.getRemainsEquip(relic, slot),
  candidates: () => EquipManager.getAllRemainsEquip(relic, slot),
  wear: (uuid) => GRecord.setRemainsEquip(relic, slot, uuid),
  refusal: () => null,
  markSeen: (uuid) => GRecord.setRemainsEquipRed(uuid, false),
  recalculate: () => recalculateHero(GRecord.getRemainsHero(relic)),
  showItem: ItemId.EquipRelicShow,
});

/** `owner` is a hero or a relic; the tree has none. */
export function wearingSlot(kind: GearKind, owner: number, slot: number): WearingSlot {
  if (kind === ResType.Equip) return heroSlot(owner, slot);
  return kind === ResType.TreeEquip ? treeSlot(slot) : relicSlot(owner, slot);
}
