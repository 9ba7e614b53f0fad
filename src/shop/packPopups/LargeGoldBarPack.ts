import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { LimitChargeGift } from '../../base/tables/shop.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { type ILimitPackPopup, offerPack } from './ILimitPackPopup.ts';
import { canOpenWindow } from './packWindows.ts';

const TALENT_GROUP = 6;
const LEVELS_PER_PACK = 10;

/**
 * Offers packs to a player who leaves the talents while the next one is open by level: one for every ten levels, lowest
 * first, each as the last one is closed.
 */
export class LargeGoldBarPack implements ILimitPackPopup {
  /** The one rule that waits for a popup to close. */
  private static listener: LargeGoldBarPack | null = null;

  private _packArray: readonly LimitChargeGift[] = [];
  private _index = -1;

  checkConditionMet(): boolean {
    const level = GRecord.getUserLv();
    const talent = DBManager.getTalentBottomData(GRecord.getCurBomTal());
    if (!talent || talent.level > level) return false;
    this._packArray = rowsOf('LimitChargeGift').filter((pack) => pack.group === TALENT_GROUP && isAvailable(pack));
    const reached = this._packArray.slice(0, Math.floor(level / LEVELS_PER_PACK));
    this._index = reached.findIndex(canOpenWindow);
    if (this._index < 0) return false;
    LargeGoldBarPack.setListener(this._index < reached.length - 1 ? this : null);
    return true;
  }

  popOut(): void {
    if (this._index >= 0) offerPack(this._packArray[this._index]);
  }

  checkMetAndPopOut(): void {
    if (this.checkConditionMet()) this.popOut();
  }

  private static setListener(rule: LargeGoldBarPack | null): void {
    const listener = LargeGoldBarPack.listener;
    if (rule === listener) return;
    if (listener) CCTools.clearEventByTarget(listener);
    if (rule) GConfig.onEvent(GD.OnMessage.ClosePack, rule.checkMetAndPopOut, rule);
    LargeGoldBarPack.listener = rule;
  }

  static {
    resetOnRestart(this);
  }
}
