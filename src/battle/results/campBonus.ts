import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isRelicMaterial } from '../drops/mapDrops.ts';

const { ItemId, ResType } = GD;

const isFestivalItem = (item: number) => item >= ItemId.ActItemBaoZhu && item <= ItemId.ActItemZongZi;

/** Credits half of a camp's drops again, in one save. Relic materials keep to their daily limit. */
export function creditCampBonus(drops: readonly ResInfo[]): void {
  GRecord.savingOnce(() => {
    for (const { type, id, count } of drops) {
      const isItem = type === ResType.Item;
      if (isItem && isRelicMaterial(id)) {
        const bonus = Math.ceil(Math.min(GRecord.getRelicUpMax(id) - GRecord.getLimNum(id), count / 2));
        if (bonus <= 0) continue;
        GRecord.addResItem(id, bonus, { save: false });
        GRecord.addLimNum(id, bonus);
      } else if (count >= 2 && !(isItem && isFestivalItem(id))) {
        GRecord.grant([{ type, id, count: Math.floor(count / 2) }], { save: false });
      }
    }
    GRecord.saveGameRecord();
  });
}
