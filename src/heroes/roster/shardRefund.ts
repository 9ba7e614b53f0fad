import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { tell } from '../../screens/top/tell.ts';

/** The level from which level-ups became cheaper; the first entry of "HERO_UPGRADE_OLD" is its former cost. */
const FIRST_CHEAPER_LEVEL = 75;

/** How many shards a hero of this level has paid more than it would today. */
const overpaidShards = (level: number): number =>
  DbHelper.getConstArray('HERO_UPGRADE_OLD')
    .slice(0, Math.max(0, level - FIRST_CHEAPER_LEVEL))
    .reduce((sum, old, step) => sum + old - (DBManager.getUpgradeData(FIRST_CHEAPER_LEVEL + step)?.count1 ?? old), 0);

/** Gives back overpaid shards, once for each record, and tells the player about them. */
export function refundShards(): void {
  if (GRecord.getCompensate(GD.Compensate.HeroChip)) return;
  const gains: ResInfo[] = [];
  GRecord.savingOnce(() => {
    for (const { id } of rowsOf('HeroData').filter(isAvailable)) {
      const shards = overpaidShards(GRecord.getHeroLv(id));
      if (shards > 0) GRecord.addResByParam(GD.ResType.Hero, id, shards, { save: false, toast: false, out: gains });
    }
    GRecord.completeCompensate(GD.Compensate.HeroChip);
    GRecord.saveGameRecord();
  });
  if (gains.length === 0) return;
  tell('hero_refund_title', DictManager.getString('hero_refund_tips'), (view) => {
    view.canClickBlank = false;
    view.confirmFunc = () => showGains(gains);
  });
}
