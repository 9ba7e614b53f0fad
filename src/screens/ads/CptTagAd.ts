import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../GViewTop.ts';

/** The id of the ad-free timed item, and the price row that the tag shows. */
const AD_FREE = 0;
const PRODUCT = 2;
/** Ten minutes, in days. */
const TRIAL = 1 / 144;

/** Platforms that do not sell ad-free time. */
const WITHOUT_OFFER: readonly CD.PlatformType[] = [CD.PlatformType.Byte, CD.PlatformType.WeChat];

/** Offers ad-free time beside a reward: for money, or once as a ten-minute trial. */
export class CptTagAd extends Component {
  btnBuy: Node | null = null;
  btnTry: Node | null = null;
  lbPrice: Label | null = null;
  /** Counts down the last day. */
  lbCD: Label | null = null;
  ndTip: Node | null = null;

  protected override onEnable(): void {
    GConfig.onEvent(GD.OnMessage.UpdateTagAdShow, this.refreshTagAdShow, this);
    this.refreshTagAdShow();
  }

  protected override onDisable(): void {
    GConfig.offEvent(GD.OnMessage.UpdateTagAdShow, this.refreshTagAdShow, this);
  }

  protected override update(): void {
    this.refreshCD();
  }

  refreshTagAdShow(): void {
    const { platform, isIap } = ChannelConfig;
    this.node.active = !GRecord.checkAdLifelong() && !WITHOUT_OFFER.includes(platform);
    if (this.btnBuy) {
      this.btnBuy.active = isIap;
      if (this.lbPrice) this.lbPrice.text = ChannelConfig.getPriceString(PRODUCT);
    }
    if (this.btnTry) this.btnTry.active = !GRecord.isAdTry() && !GRecord.checkAdFree();
  }

  refreshCD(): void {
    if (!this.lbCD) return;
    const left = Math.floor((GRecord.getResTime(AD_FREE) - ServerTool.timestamp) / 1000);
    this.lbCD.text = GRecord.checkAdTry() ? DictManager.getFormatString('lb_try_cd', JSTools.secondToMC(left)) : '';
  }

  onClickBuy(): void {
    GMusic.playSE(GD.SoundName.Click);
    GViewTop.loadView(AD.CptName.ViewAdfreePop);
  }

  onClickTry(): void {
    GMusic.playSE(GD.SoundName.Click);
    GRecord.adTryed();
    showGains(GRecord.addResTime(AD_FREE, TRIAL));
    this.refreshTagAdShow();
  }
}
