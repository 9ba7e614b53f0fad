import { DBManager } from '../../src/base/data/DBManager.ts';
import { DbHelper } from '../../src/base/data/DbHelper.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GRecord } from '../../src/record/GRecord.ts';

const { DropType, ItemId, ResType } = GD;
/** Kinds of `DropItemData` that are gear. Others than items and gear matter only in mazes. */
const GEAR: readonly number[] = [1, 3, 5];

/** What flies out on maps, on the average. Parts of a thing are kept until they are a whole one. */
export class Loot {
  private readonly parts = new Map<string, number>();

  /** Adds so much of something, and gives how many whole ones there are now. */
  private whole(what: string, amount: number): number {
    const sum = (this.parts.get(what) ?? 0) + amount;
    this.parts.set(what, sum % 1);
    return Math.floor(sum);
  }

  item(id: number, amount: number): void {
    const count = this.whole(`item ${id}`, amount);
    if (count > 0) GRecord.addResItem(id, count, { save: false, toast: false });
  }

  /** What a defeated foe or a felled tree leaves behind, so many times. */
  drop(id: number, times = 1): void {
    const row = id < 0 ? null : DBManager.getDropData(id);
    if (!row) return;
    const total = row.type === DropType.Weight ? row.per.reduce((sum, weight) => sum + weight, 0) : 100;
    for (const [index, entry] of row.resId.entries()) {
      const amount = (times * (row.per[index] ?? row.per[0])) / (row.type === DropType.One ? 1 : total);
      if (row.resType === ResType.GameDrop) this.heap(entry, amount);
      else if (row.resType === ResType.Drop) this.drop(entry, amount);
      else if (row.resType === ResType.Item) this.item(entry, amount);
      else {
        const count = this.whole(`${row.resType} ${entry}`, amount);
        if (count > 0) GRecord.addResByParam(row.resType, entry, count, { save: false, toast: false });
      }
    }
  }

  private heap(id: number, amount: number): void {
    const row = DBManager.getDropItemData(id);
    if (row?.resType === 0) this.item(row.resId, amount * row.resNum);
    if (!row || !GEAR.includes(row.resType)) return;
    for (let left = this.whole(`gear ${id}`, amount); left > 0; left--) {
      const piece = DbHelper.getDrop(row.resId);
      if (piece) GRecord.addRes(piece, { save: false, toast: false });
    }
  }

  /** Everything from a foe of this level. */
  foe(id: number, level: number, experience: number): void {
    const row = DBManager.getEnemyModuleData(id);
    if (!row) return;
    const band = DbHelper.getConstArray('EMY_LV').findIndex((bound) => level <= bound);
    this.drop(row.drop0);
    if (row.drop1 >= 0) this.drop(row.drop1);
    if (row.drop2 >= 0) this.drop(row.drop2 + band);
    this.item(ItemId.Exp, experience);
  }
}
