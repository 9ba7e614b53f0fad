import { DictManager } from '../../base/data/DictManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { isWebAddress } from '../../base/utils/webAddress.ts';
import { isValid, type Label, type Node, type ScrollView, type Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GameScreen } from '../GameScreen.ts';
import { GViewTop } from '../GViewTop.ts';
import type { TabBar } from '../kit/index.ts';
import { isBindingDue } from '../top/accounts.ts';

const { ChannelId } = CCD;

/** The channels whose notice has a picture. */
const WITH_PICTURE: readonly CCD.ChannelId[] = [
  ...[ChannelId.WeChat, ChannelId.Byte, ChannelId.Tap, ChannelId.Hykb, ChannelId.Qoo],
  ...[ChannelId.Bramor, ChannelId.Google],
];

/** Heights of the page with the button below it and without. */
const PAGE = { short: 534, long: 634 } as const;

/** The notice board: the latest news from the channel, and questions that players often ask. */
export class ViewNotice extends GameScreen {
  protected override readonly view = GD.View.ViewNotice;

  m_arrNdPage: Node[] = [];
  tabs!: TabBar;
  m_lbNotice!: Label;
  m_spNotice!: Sprite;
  /** What the page shows while there is no notice. */
  ndNoNews!: Node;
  m_lbNotice2!: Label;
  m_svContent!: ScrollView;
  goBtnNode!: Node;
  bgNode!: Node;

  private m_iPage = -1;

  protected override start(): void {
    this.m_lbNotice.text = noticeText();
    const isServed = ChannelConfig.channel === ChannelId.Pelvar;
    this.m_lbNotice2.text = DictManager.getString(isServed ? 'notice_service' : 'notice_questions');
    this.showPicture();
    this.ndNoNews.active = !this.m_lbNotice.text && !this.m_spNotice.node.active;
    this.tabs.onSelect = (index) => this.changePage(index);
    this.changePage(0);
  }

  changePage(index: number): void {
    if (index !== this.m_iPage) {
      this.m_iPage = index;
      for (const [position, page] of this.m_arrNdPage.entries()) page.active = position === index;
      this.m_svContent.content = this.m_arrNdPage[index];
      this.tabs.selected = index;
    }
    const { channel, chMode } = ChannelConfig;
    const canGo = index === 0 && channel === ChannelId.Tap && isWebAddress(chMode.url);
    this.goBtnNode.active = canGo;
    this.bgNode.height = canGo ? PAGE.short : PAGE.long;
  }

  /** Opens the page of the event. */
  onGoBtnClicked(): void {
    const { url } = ChannelConfig.chMode;
    if (isWebAddress(url)) VeskJsb.callFunction('openUrl', url);
  }

  protected override onBack(): void {
    if (isBindingDue()) GViewTop.showBindTip();
  }

  /** The prefab's picture stays until the remote one has loaded. */
  private showPicture(): void {
    const { channel, config, chMode } = ChannelConfig;
    const { node } = this.m_spNotice;
    node.active = WITH_PICTURE.includes(channel);
    if (!node.active) return;
    const address = chMode.pv === config.gameVer ? chMode.ggImg2 : chMode.ggImg1;
    const hasAddress = isWebAddress(address);
    if (channel !== ChannelId.Google) {
      CCTools.log('is null url', !address);
      node.active = hasAddress;
    }
    if (!hasAddress) return;
    const { width } = this.m_lbNotice.node;
    CCTools.getSpriteFrameRemote(address, (frame) => {
      if (!isValid(this.m_spNotice)) return;
      this.m_spNotice.frame = frame;
      node.setSize(width, (width * frame.height) / frame.width);
    });
  }
}

/** The news of the channel in the player's language, or in simplified Chinese where there is no other. */
function noticeText(): string {
  const { channel, chMode, language } = ChannelConfig;
  if (channel === ChannelId.Google) return DictManager.getString('notice_welcome');
  const { gg = '', gg_hk, gg_en } = chMode;
  if (channel === ChannelId.Pelvar) return gg;
  return (language === CD.Language.ZhHk && gg_hk) || (language === CD.Language.EnUs && gg_en) || gg;
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewNotice: ViewNotice;
  }
}
