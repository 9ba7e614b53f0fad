import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** Shows its node only on the chosen systems and channels, from a game version on, and while all conditions hold. */
export class CptShow extends Component {
  m_bAndroid = true;
  m_bIos = true;
  m_bWindow = true;
  m_bMac = true;
  m_bDevtool = true;

  m_bWx = false;
  m_bWxTest = false;
  m_bWxToken = false;
  m_bByte = false;
  m_bByteTest = false;
  m_bTapTap = false;
  m_bGoogle = false;
  m_bHykb = false;
  m_bQoo = false;
  m_bBramor = false;
  m_bPelvar = false;
  m_bWeb = false;

  /** The first version of the game that has it. */
  m_iVersion = 0;
  /** The function that it belongs to; only a note for readers of the prefab. */
  m_iFunc = 0;
  /** The conditions set by `setShow`. */
  m_arrShow: boolean[] = [];

  // A node may appear before the game knows on which channel it runs.
  protected override onLoad(): void {
    GConfig.onEvent(GD.OnMessage.RefreshCptShow, this.refresh, this);
  }

  protected override onEnable(): void {
    this.refresh();
  }

  protected override onDestroy(): void {
    CCTools.clearEventByTarget(this);
  }

  /** Sets a condition at an index of the caller's choice; all of them have to be met. */
  setShow(index: number, show: boolean): void {
    JSTools.pushElement(this.m_arrShow, index, true);
    this.m_arrShow[index] = show;
    this.refresh();
  }

  refresh(): void {
    this.node.active =
      this.getChannelActive() && this.getSystemActive() && this.getVerActive() && this.getOtherActive();
  }

  getChannelActive(): boolean {
    const { ChannelId } = CCD;
    switch (ChannelConfig.channel) {
      case ChannelId.WeChat:
        return this.m_bWx;
      case ChannelId.WeChatTest:
        return this.m_bWxTest;
      case ChannelId.WeChatToken:
        return this.m_bWxToken;
      case ChannelId.Byte:
        return this.m_bByte;
      case ChannelId.ByteTest:
        return this.m_bByteTest;
      case ChannelId.Tap:
      case ChannelId.TapTest:
        return this.m_bTapTap;
      case ChannelId.Google:
        return this.m_bGoogle;
      case ChannelId.Hykb:
        return this.m_bHykb;
      case ChannelId.Qoo:
        return this.m_bQoo;
      case ChannelId.Bramor:
      case ChannelId.BramorTest:
        return this.m_bBramor;
      case ChannelId.Pelvar:
      case ChannelId.PelvarTest:
        return this.m_bPelvar;
      case ChannelId.LocalTest:
      case ChannelId.Null:
        return this.m_bWeb;
      default:
        return false;
    }
  }

  getSystemActive(): boolean {
    const { System } = CD;
    switch (ChannelConfig.system) {
      case System.Android:
        return this.m_bAndroid;
      case System.Ios:
        return this.m_bIos;
      case System.Windows:
        return this.m_bWindow;
      case System.Mac:
        return this.m_bMac;
      case System.Devtools:
        return this.m_bDevtool;
      default:
        return true;
    }
  }

  getVerActive(): boolean {
    return ChannelConfig.checkGameVersion(this.m_iVersion);
  }

  getOtherActive(): boolean {
    return this.m_arrShow.every(Boolean);
  }
}
