import { offeredEntries } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { DropData } from '../../base/tables/items.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Point } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { Hero } from '../heroes/Hero.ts';
import { game } from '../running.ts';
import { addMapDrop, launchDrop } from './mapDrops.ts';
import { genDrop, rollTable } from './rolls.ts';
import { addGainStatistics, addStatistics, statistics } from './statistics.ts';

const { ItemId, ResType } = GD;

const ORIGIN: Point = { x: 0, y: 0 };

/** The tables of trees and ores, and the advanced talents that add to their rates. */
const HARVEST = { first: 2000, last: 2049, talents: [163, 1005] };

const ABYSS_MODELS: Readonly<Record<number, string | undefined>> = {
  [ItemId.AbGachaCoin]: 'd70',
  [ItemId.AbExchangeCoin]: 'd71',
};

function harvestBonus(dropId: number): number {
  if (dropId < HARVEST.first || dropId > HARVEST.last) return 0;
  return HARVEST.talents.reduce((sum, talent) => sum + GRecord.getTalentAdvValue(talent), 0);
}

/** The world's difficulty raises experience only in the field. */
export const experienceRate = () => Hero.expRate * (game?.isMaze ? 1 : Hero.diffExpRate);

/** Turns drop tables into rewards: as a roll that credits nothing, or as a drop on the map. Nothing here saves. */
export class DropManager {
  static readonly genDrop = genDrop;
  static readonly addMapDrop = addMapDrop;

  /** The entries of a table and their values, without the heroes that this build does not offer. */
  static checkHeroLimit(row: DropData): [ids: readonly number[], values: readonly number[]] {
    const { ids, values } = offeredEntries(row);
    return [ids, values];
  }

  /** Rolls a table and credits what comes out; objects fly from the position. A negative id drops nothing. */
  static drop(dropId: number, position = ORIGIN, isBoss = false): void {
    for (const { type, id, count } of rollTable(dropId, harvestBonus(dropId))) {
      DropManager.addRes(type, id, count, position, isBoss);
    }
  }

  /** Credits one entry. Timed items, cards, relic gear and exclusive weapons do not drop this way. */
  static addRes(type: GD.ResType, id: number, count: number, position = ORIGIN, isBoss = false): void {
    if (type === ResType.Item && id === ItemId.Exp) {
      const amount = count * experienceRate();
      GRecord.addResItem(id, amount, { save: false });
      // Lists of gains leave out fractions.
      addStatistics(type, id, amount);
      return;
    }
    if (type === ResType.Item || type === ResType.Hero || type === ResType.Map) {
      addGainStatistics(GRecord.addResByParam(type, id, count, { save: false }));
      return;
    }
    for (let unit = 0; unit < count; unit++) {
      if (type === ResType.GameDrop) addMapDrop(id, position, isBoss);
      else if (type === ResType.Drop) DropManager.drop(id, position, isBoss);
      else if (type === ResType.Equip || type === ResType.TreeEquip) {
        addGainStatistics(GRecord.addResEquip(type, id, { save: false }));
      }
    }
  }

  /** Abyss coins are only counted; the settlement of the run credits them. */
  static dropAbyssItem(item: number, count: number, position: Point, isBoss = false): void {
    if (count <= 0) return;
    const model = ABYSS_MODELS[item];
    if (model) launchDrop(model, position, isBoss);
    addStatistics(ResType.Item, item, count);
  }

  // --- what has dropped during a camp or a maze run

  static get isStatistics(): boolean {
    return statistics.isOn;
  }

  static startStatistics(): void {
    statistics.isOn = true;
    DropManager.clearStatistics();
  }

  /** The list stays for the result screen. */
  static stopStatistics(): void {
    statistics.isOn = false;
  }

  static clearStatistics(): void {
    statistics.drops = [];
  }

  /** The live list, not a copy. */
  static getDrops(): ResInfo[] {
    return statistics.drops;
  }
}
