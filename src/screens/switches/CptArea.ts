import { CD } from '../../base/define/CD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';

const WITH_AREAS: readonly CD.PlatformType[] = [CD.PlatformType.TapTap, CD.PlatformType.Hykb];

/** Shows its node only in some server areas. On platforms without a choice of area it leaves the node alone. */
export class CptArea extends Component {
  area0 = true;
  area1 = true;
  area2 = true;
  /** Whether it shows to a game master, in any area. */
  gm = true;
  /** The conditions set by `setShow`. */
  m_arrShow: boolean[] = [];

  protected override onEnable(): void {
    this.refresh();
  }

  /** Adds a condition at an index of the caller's choice; all of them have to be met. */
  setShow(index: number, show: boolean): void {
    JSTools.pushElement(this.m_arrShow, index, true);
    this.m_arrShow[index] = show;
    this.refresh();
  }

  refresh(): void {
    if (!WITH_AREAS.includes(ChannelConfig.platform)) return;
    const isOffered = ServerTool.isGM ? this.gm : ([this.area0, this.area1, this.area2][ServerTool.areaId] ?? false);
    this.node.active = isOffered && this.m_arrShow.every(Boolean);
  }
}
