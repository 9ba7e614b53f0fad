import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { MainHeroManager } from '../heroes/MainHeroManager.ts';
import { heroIsSelected } from '../heroes/presets.ts';
import { getAllOwnHero, getHeroLv } from '../heroes/roster.ts';
import { getResEqp } from './pieces.ts';
import { getHeroEquip0, getHeroEquip1, isEquipped, setHeroEquip0, setHeroEquip1 } from './slots.ts';

const { UUid, Id } = GD.EqpIdx;

/** The `job` of gear for every class. */
const ANY_CLASS = 9;

/** Gives the best gear to heroes who have none: the given team first, then by power. Does not save. */
export function autoEquip(team: number, preset: number): void {
  const pieces = getResEqp()
    .flatMap(({ [UUid]: uuid, [Id]: id }) => {
      const row = DBManager.getEquipData(id);
      return row ? [{ uuid, row }] : [];
    })
    .sort((a, b) => a.row.score - b.row.score);

  const takeBest = (slot: number, job: number, level: number) => {
    const best = (wanted: number) =>
      pieces.findLast(({ row }) => row.typeId === slot && row.job === wanted && row.level <= level);
    const [own, any] = [best(job), best(ANY_CLASS)];
    const taken = own && any && any.row.score > own.row.score ? any : (own ?? any);
    if (taken) pieces.splice(pieces.indexOf(taken), 1);
    return taken;
  };

  const heroes = getAllOwnHero()
    .map(({ id, type }) => ({
      id,
      type,
      isFirst: heroIsSelected(team, id, preset),
      power: MainHeroManager.getPower(id),
    }))
    .sort((a, b) => Number(b.isFirst) - Number(a.isFirst) || b.power - a.power);
  for (const { id, type } of heroes) {
    if (getHeroEquip0(id)[UUid] >= 0 || getHeroEquip1(id)[UUid] >= 0) continue;
    for (const [slot, wear] of [setHeroEquip0, setHeroEquip1].entries()) {
      const best = takeBest(slot, type, getHeroLv(id));
      // Worn pieces are candidates too. If the best one is worn, the slot stays empty.
      if (best && !isEquipped(best.uuid)) wear(id, best.uuid);
    }
  }
}
