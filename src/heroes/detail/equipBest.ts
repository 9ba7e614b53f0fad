import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import type { EquipEntry } from '../../record/shapes.ts';

const { UUid, Id } = GD.EqpIdx;

/** What a hero wears in its two slots. */
export const gearOf = (heroId: number): EquipEntry[] => [GRecord.getHeroEquip0(heroId), GRecord.getHeroEquip1(heroId)];

const scoreOf = (piece: EquipEntry): number => EquipManager.getEquipScore(piece, GD.ResType.Equip);

/** Gives a hero the best free pieces that its level allows. Returns whether a slot changed; it does not save. */
export function equipBest(heroId: number): boolean {
  const level = GRecord.getHeroLv(heroId);
  const wear = [GRecord.setHeroEquip0, GRecord.setHeroEquip1];
  const changes = gearOf(heroId).map((worn, slot) => {
    const best = EquipManager.getAllEquipByHero(heroId, slot)
      .filter((piece) => (DBManager.getEquipData(piece[Id])?.level ?? 0) <= level)
      .reduce((chosen, piece) => (scoreOf(piece) > scoreOf(chosen) ? piece : chosen), worn);
    return best !== worn && wear[slot](heroId, best[UUid]);
  });
  return changes.includes(true);
}
