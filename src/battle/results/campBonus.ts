import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isRelicMaterial } from '../drops/mapDrops.ts';

const { ItemId, ResType } = GD;

const isRelicItem = ({ type, id }: ResInfo): boolean => type === ResType.Item && isRelicMaterial(id);
const isFestivalItem = ({ type, id }: ResInfo): boolean =>
  type === ResType.Item && id >= ItemId.ActItemBaoZhu && id <= ItemId.ActItemZongZi;

/** Relic materials keep to their daily limit. */
function halfOf(drop: ResInfo): number {
  const { id, count } = drop;
  if (isRelicItem(drop)) return Math.ceil(Math.min(GRecord.getRelicUpMax(id) - GRecord.getLimNum(id), count / 2));
  return isFestivalItem(drop) ? 0 : Math.floor(count / 2);
}

/** Half of a camp's drops. It can be empty: half of a single coin is nothing. */
export const campBonus = (drops: readonly ResInfo[]): ResInfo[] =>
  drops.map((drop) => ({ ...drop, count: halfOf(drop) })).filter(({ count }) => count > 0);

/** Credits half of a camp's drops again, in one save. */
export function creditCampBonus(drops: readonly ResInfo[]): void {
  GRecord.savingOnce(() => {
    for (const bonus of campBonus(drops)) {
      if (isRelicItem(bonus)) {
        GRecord.addResItem(bonus.id, bonus.count, { save: false });
        GRecord.addLimNum(bonus.id, bonus.count);
      } else {
        GRecord.grant([bonus], { save: false });
      }
    }
    GRecord.saveGameRecord();
  });
}
