import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { EquipEntry } from '../../record/shapes.ts';

const { UUid, Id } = GD.EqpIdx;

/** What a hero wears in its two slots. */
export const gearOf = (heroId: number): EquipEntry[] => [GRecord.getHeroEquip0(heroId), GRecord.getHeroEquip1(heroId)];

const scoreOf = (piece: EquipEntry): number => EquipManager.getEquipScore(piece, GD.ResType.Equip);

/**
 * Gives a hero the best free pieces that its level allows. A better score can also come from other things than attack
 * and hp, so pieces with which the hero would lose power are left out. Returns whether a slot changed; it does not save.
 */
export function equipBest(heroId: number): boolean {
  const level = GRecord.getHeroLv(heroId);
  const changes = [GRecord.setHeroEquip0, GRecord.setHeroEquip1].map((wear, slot) => {
    const gear = gearOf(heroId);
    const power = MainHeroManager.getPowerWith(heroId, gear);
    const best = EquipManager.getAllEquipByHero(heroId, slot)
      .filter((piece) => (DBManager.getEquipData(piece[Id])?.level ?? 0) <= level)
      .filter((piece) => scoreOf(piece) > scoreOf(gear[slot]))
      .sort((one, other) => scoreOf(other) - scoreOf(one))
      .find((piece) => MainHeroManager.getPowerWith(heroId, gear.with(slot, piece)) >= power);
    return best !== undefined && wear(heroId, best[UUid]);
  });
  return changes.includes(true);
}
