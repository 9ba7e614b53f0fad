import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { JumpFunc, ResPathDetailData } from '../../base/tables/items.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { deedOf } from '../../record/tasks/TaskManager.ts';
import { GViewTop } from '../GViewTop.ts';

/** What the player has to do before a way is open. */
function whatIsMissing({ iaId, level, toast }: JumpFunc): string {
  const house = GRecord.isIaOpen(iaId) ? null : DBManager.getInteractData(iaId);
  const needed = Math.max(level, house?.level ?? 0);
  if (GRecord.getUserLv() < needed) return DictManager.getFormatString('lb_require_lv', needed);
  const tasks = GRecord.countTasksUntil(house?.taskId ?? 0);
  if (tasks > 0) return DictManager.getFormatString('lb_ia_tasks', tasks);
  return (house && deedOf(iaId)) ?? DictManager.getString(toast);
}

/** Whether a source costs money where prices must not be shown, or is the diamond packs of a build that sells none. */
const isHidden = ({ xjps, jumpTo }: ResPathDetailData): boolean =>
  xjps && (ChannelConfig.hidePayInfo || (jumpTo === GD.ResPath.Shop1 && !ChannelConfig.isIap));

/** A row with one source of a resource. It has a button that goes there, or says what that still takes. */
export class CptResPath extends Component {
  icon!: Sprite;
  lbPathName!: Label;
  lbPathDesc!: Label;
  ndBtn!: Node;
  /** Stands in place of the button. */
  lock!: Node;

  dbPathDetail: ResPathDetailData | null = null;
  private _jumpFunc: JumpFunc | null = null;

  /** The row removes itself if the source does not exist or this build must hide it. */
  initCptResPath(id: number): void {
    const row = DBManager.getResPathDetailData(id);
    const way = row && DBManager.getJumpFunc(row.jumpTo);
    if (!row || !way || isHidden(row)) {
      this.node.destroy();
      return;
    }
    this.dbPathDetail = row;
    this._jumpFunc = way;
    VeskAssetManager.setIcon(this.icon, row.icon);
    this.lbPathName.text = DictManager.getString(row.name);
    const isLocked = row.jumpTo !== GD.ResPath.Null && !GRecord.checkJump(row.jumpTo);
    this.lbPathDesc.text = isLocked ? whatIsMissing(way) : DictManager.getString(row.desc);
    this.ndBtn.active = row.jumpTo !== GD.ResPath.Null && !isLocked;
    this.lock.active = isLocked;
  }

  onClickBtnGo(): void {
    GMusic.playSE(GD.SoundName.Click);
    const way = this._jumpFunc;
    if (way && GRecord.checkJump(way.id) && GViewTop.clearTheWay()) GRecord.JumpTo(way.id);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptResPath: CptResPath;
  }
}
