import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { TalentAdvData } from '../../base/tables/town.ts';
import { type Animation, CLIP_FINISHED } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptAdvInfo } from './CptAdvInfo.ts';
import { TalentBadge } from './TalentBadge.ts';

const { RedCrystal } = GD.ItemId;

const ANALYTICS_TYPE = 2;
/** Wider nodes are the big ones. */
const SMALL_WIDTH = 125;

/** A node of the advanced talent tree, bought once. */
export class CptAdvTal extends TalentBadge {
  id = -1;
  /** The node that has to be bought first; none for a root. */
  lastTalCpt: CptAdvTal | null = null;
  /** Draws the lit line from that node to this one, with its clip "draw". */
  lastLineAnim: Animation | null = null;

  private readonly followers: CptAdvTal[] = [];
  private info: CptAdvInfo | null = null;

  get row(): TalentAdvData | null {
    return DBManager.getTalentAdvData(this.id);
  }

  get isUnlocked(): boolean {
    return this.row !== null && GRecord.isTalAdvUnlocked(this.id);
  }

  get canUnlock(): boolean {
    const { lastTalCpt: before, row } = this;
    return !before || (before.isUnlocked && row !== null && (row.fun === -1 || GRecord.funcIsUnlock(row.fun)));
  }

  protected override onLoad(): void {
    const { row } = this;
    if (row) VeskAssetManager.setTalentIcon(this.iconSp, row.proId);
    this.lastTalCpt?.bindNextTalCpt(this);
    this.lastLineAnim?.node.on(CLIP_FINISHED, this.showUnlockEffect, this);
    this.subscribe(GD.OnMessage.RefreshItem, (item) => {
      if (item === RedCrystal && (this.onNode.active || this.offNode.active)) this.refreshArrow();
    });
  }

  // Leaving the page may have cut an animation short.
  protected override onEnable(): void {
    this.refresh();
  }

  bindNextTalCpt(follower: CptAdvTal): void {
    this.followers.push(follower);
  }

  bindCptInfo(info: CptAdvInfo): void {
    this.info = info;
  }

  refresh(): void {
    this.shadeNode.active = !this.isUnlocked;
    if (this.lastLineAnim) this.lastLineAnim.node.active = this.isUnlocked;
    this.refreshArrow();
  }

  private refreshArrow(): void {
    const isOpen = !this.isUnlocked && this.canUnlock;
    this.onNode.active = isOpen && GRecord.checkResItem(RedCrystal, this.row?.cost ?? 0);
    this.offNode.active = isOpen && !this.onNode.active;
  }

  /** Buys the talent; returns false if it is bought already, locked or too dear. */
  tryUnlock(): boolean {
    const { id, row, lastLineAnim: line } = this;
    if (!row || this.isUnlocked || !this.canUnlock) return false;
    const isPaid = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(RedCrystal, row.cost, false)) return false;
      GRecord.unlockTalAdv(id);
      GRecord.saveGameRecord();
      return true;
    });
    if (!isPaid) {
      GViewTop.itemNotEnough(RedCrystal);
      return false;
    }
    TDUtils.talent(ANALYTICS_TYPE, id);
    GMusic.playSE(this.node.width > SMALL_WIDTH ? GD.SoundName.HeroG : GD.SoundName.LvUp);
    this.refreshArrow();
    if (line) {
      line.node.active = true;
      line.play('draw');
    } else {
      this.showUnlockEffect();
    }
    return true;
  }

  showUnlockEffect(): void {
    this.celebrate(() => {
      for (const talent of [this, ...this.followers]) talent.refresh();
    });
  }

  onClicked(): void {
    this.info?.showAdvTalInfo(this);
  }
}
