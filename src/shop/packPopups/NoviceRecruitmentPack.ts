import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { LimitChargeGift } from '../../base/tables/shop.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isOpenHero } from '../../record/pub/pools.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { BtnLimitPack } from './BtnLimitPack.ts';
import { type ILimitPackPopup, offerPack } from './ILimitPackPopup.ts';
import { canOpenWindow } from './packWindows.ts';

/** The `desc` of the pack that this rule offers. */
const PUB_PACK = 'lcg_desc6';

const hasStrongOffer = (isUp: boolean): boolean =>
  GRecord.getPubHeroes(isUp)
    .filter(isOpenHero)
    .some(([hero]) => (DBManager.getHeroData(hero)?.rare ?? GD.Rare.White) >= GD.Rare.Orange);

/** Offers a pack to a player who leaves the pub with a strong hero on offer and cannot pay the next recruit. */
export class NoviceRecruitmentPack implements ILimitPackPopup {
  private _limitChargeGift: LimitChargeGift | null = null;

  checkConditionMet(isUp = false): boolean {
    if (!BtnLimitPack.checkOpen() || this.areResourcesSufficient(isUp) || !hasStrongOffer(isUp)) return false;
    const pack = rowsOf('LimitChargeGift').find((row) => row.desc === PUB_PACK && isAvailable(row));
    if (!pack || !canOpenWindow(pack)) return false;
    this._limitChargeGift = pack;
    return true;
  }

  popOut(): void {
    if (this._limitChargeGift) offerPack(this._limitChargeGift);
  }

  checkMetAndPopOut(isUp = false): void {
    if (this.checkConditionMet(isUp)) this.popOut();
  }

  areResourcesSufficient(isUp: boolean): boolean {
    return this.getLotteryRes(isUp).some(({ id, count }) => GRecord.checkResItem(id, count));
  }

  /** The prices of the next recruit, of which the player pays one. */
  getLotteryRes(isUp: boolean): ResInfo[] {
    const [inCoins, inDiamonds] = [true, false].flatMap((coins) => GRecord.getRecruitCost(isUp, coins));
    return inCoins.id === inDiamonds.id ? [inCoins] : [inCoins, inDiamonds];
  }
}
