import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { JumpFunc, ResPathDetailData } from '../../base/tables/items.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';

/** A row with one source of a resource and a button that goes there. */
export class CptResPath extends Component {
  icon!: Sprite;
  lbPathName!: Label;
  lbPathDesc!: Label;
  ndBtn!: Node;

  dbPathDetail: ResPathDetailData | null = null;
  private _jumpFunc: JumpFunc | null = null;

  /** The row removes itself if the source does not exist or this build must hide it. */
  initCptResPath(id: number): void {
    const row = DBManager.getResPathDetailData(id);
    const way = row && DBManager.getJumpFunc(row.jumpTo);
    if (!row || !way || (row.xjps && ChannelConfig.hidePayInfo)) {
      this.node.destroy();
      return;
    }
    this.dbPathDetail = row;
    this._jumpFunc = way;
    VeskAssetManager.setIcon(this.icon, row.icon);
    this.lbPathName.text = DictManager.getString(row.name);
    this.lbPathDesc.text = DictManager.getString(row.desc);
    this.ndBtn.active = row.jumpTo !== GD.ResPath.Null;
  }

  onClickBtnGo(): void {
    GMusic.playSE(GD.SoundName.Click);
    const way = this._jumpFunc;
    if (!way) return;
    if (GRecord.checkJump(way.id)) {
      GViewTop.removeAllGameUI();
      GRecord.JumpTo(way.id);
    } else {
      GViewTop.showDictToast(way.toast);
    }
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptResPath: CptResPath;
  }
}
