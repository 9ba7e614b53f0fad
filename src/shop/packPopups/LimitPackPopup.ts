import { DBManager } from '../../base/data/DBManager.ts';
import { type ILimitPackPopup, offerPack } from './ILimitPackPopup.ts';
import { LargeGoldBarPack } from './LargeGoldBarPack.ts';
import { NoviceRecruitmentPack } from './NoviceRecruitmentPack.ts';
import { canOpenWindow } from './packWindows.ts';

export const PopupType = { NoviceRecruitment: 0, LargeGoldBar: 1 } as const;
export type PopupType = (typeof PopupType)[keyof typeof PopupType];

/** The rules by which limited packs pop up as the player leaves a screen. */
export class LimitPackPopup {
  static readonly popOut = offerPack;

  static Create(type: PopupType): ILimitPackPopup {
    return type === PopupType.NoviceRecruitment ? new NoviceRecruitmentPack() : new LargeGoldBarPack();
  }

  /** Whether a rule may offer the pack now. */
  static CheckLimitPack(id: number): boolean {
    const pack = DBManager.getLimitChargeGift(id);
    return !!pack && canOpenWindow(pack);
  }

  static afterPub(isUp: boolean): void {
    LimitPackPopup.Create(PopupType.NoviceRecruitment).checkMetAndPopOut(isUp);
  }

  static afterTalents(): void {
    LimitPackPopup.Create(PopupType.LargeGoldBar).checkMetAndPopOut();
  }
}
