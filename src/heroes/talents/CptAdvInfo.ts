import { GD } from '../../base/define/GD.ts';
import type { CptAdvTal } from './CptAdvTal.ts';
import type { CptAdvTalSv } from './CptAdvTalSv.ts';
import { TalentInfo } from './TalentInfo.ts';
import { overflow } from './upwardScrolling.ts';

/** The bubble of the advanced talent tree. */
export class CptAdvInfo extends TalentInfo {
  private page: CptAdvTalSv | null = null;
  private talent: CptAdvTal | null = null;

  bindCptAdvTalSv(page: CptAdvTalSv): void {
    this.page = page;
  }

  showAdvTalInfo(talent: CptAdvTal): void {
    const { node, row, isUnlocked, canUnlock } = talent;
    if (!row) return;
    this.talent = talent;
    this.show(node, row, GD.ItemId.RedCrystal, isUnlocked ? 'learnt' : canUnlock ? 'next' : 'locked');
    this.page?.scrollSv(overflow(this.page.scrollView, node.y, this.top));
  }

  hideAdvTalInfo(): void {
    this.talent = null;
    this.hide();
  }

  onUpgradeBtnClicked(): void {
    if (this.talent?.tryUnlock()) this.hideAdvTalInfo();
  }
}
