import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { isWebAddress } from '../../base/utils/webAddress.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type TabBar, writeOneLine } from '../../screens/kit/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';

const { ChannelId } = CCD;

export const Page = { Facebook: 0, Discord: 1, WeChatGroup: 2, OfficialAccount: 3, GameClub: 4, QqGroup: 5 } as const;

const BRAMOR = [Page.Facebook, Page.Discord];
const PELVAR = [Page.WeChatGroup, Page.OfficialAccount, Page.GameClub];
const TAP_TAP = [Page.QqGroup, Page.WeChatGroup];

/** The pages of each channel. The first is shown first. */
const CHANNEL_PAGES: Partial<Record<CCD.ChannelId, readonly number[]>> = {
  [ChannelId.Bramor]: BRAMOR,
  [ChannelId.BramorTest]: BRAMOR,
  [ChannelId.Pelvar]: PELVAR,
  [ChannelId.PelvarTest]: PELVAR,
  [ChannelId.Tap]: TAP_TAP,
  [ChannelId.Hykb]: TAP_TAP,
};

/** The channel's community pages: links with a reward for the first visit, QR codes, or a group's number. */
export class ViewCommunity extends GameScreen {
  protected override readonly view = GD.View.ViewCommunity;

  tabs!: TabBar;
  description!: Label;
  /** By page; the two link pages share theirs. */
  ndPanel: Node[] = [];
  m_ndRes!: Node;
  m_lbConfirm!: Label;
  m_spQRcode!: Sprite;
  m_spQRcode2!: Sprite;
  m_lbQQ!: Label;

  private page = -1;

  protected override start(): void {
    const pages = CHANNEL_PAGES[ChannelConfig.channel] ?? [];
    this.tabs.node.active = pages.length > 0;
    this.tabs.onSelect = (page) => this.showPage(page);
    if (pages.length > 0) {
      this.tabs.showOnly(Object.values(Page).map((page) => pages.includes(page)));
      this.tabs.selected = pages[0];
    }
    this.showPage(pages[0] ?? -1);
  }

  protected override onDestroy(): void {
    ChannelConfig.hideGameClub();
  }

  private get reward() {
    return DBManager.getCommunityReward(this.page)?.reward ?? [];
  }

  private get isRewardTaken(): boolean {
    return GRecord.getCommunityReward()[this.page] === true;
  }

  private showPage(page: number): void {
    const { ggImg1, ggImg3, qq = '' } = ChannelConfig.chMode;
    this.page = page;
    this.description.text = DictManager.getString(page < 0 ? 'toast_no_link' : `community_page_${page}`);
    for (const panel of this.ndPanel) panel.active = panel === this.ndPanel[page];
    if (page === Page.GameClub) ChannelConfig.showGameClub();
    else ChannelConfig.hideGameClub();

    if (page === Page.WeChatGroup) Channel.instance.loadRemoteSprite(this.m_spQRcode, ggImg1);
    else if (page === Page.OfficialAccount) Channel.instance.loadRemoteSprite(this.m_spQRcode2, ggImg3);
    else if (page === Page.QqGroup) writeOneLine(this.m_lbQQ, String(qq));
    else if (page === Page.Facebook || page === Page.Discord) {
      for (const box of showGoods(this.m_ndRes, this.reward)) box.complete = this.isRewardTaken;
      this.m_lbConfirm.text = DictManager.getString(page === Page.Facebook ? 'btn_subscribe' : 'btn_join');
    }
  }

  /** Opens the page's link. The first tap pays the reward; the game cannot tell what the player does there. */
  onClickConfirm(): void {
    const { page, reward } = this;
    const link = ChannelConfig.chMode[page === Page.Facebook ? 'urlfb' : 'urldis'];
    if (isWebAddress(link)) ChannelConfig.openUrl(link);
    else GViewTop.showDictToast('toast_no_link');
    if (this.isRewardTaken) return;
    const gains = GRecord.savingOnce(() => {
      GRecord.completeCommunityReward(page);
      return GRecord.grant(reward, { toast: false });
    });
    showGains(gains);
    this.showPage(page);
  }

  onClickCopy(): void {
    Channel.instance.setClipboardData(String(ChannelConfig.chMode.qq ?? ''), () =>
      GViewTop.showDictToast('toast_copy'),
    );
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewCommunity: ViewCommunity;
  }
}
