import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHub } from '../../screens/offers/CptHub.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { BENEFITS } from '../rules/benefits.ts';

const { CptName } = AD;
const { BenefitType, ItemId, OnMessage } = GD;

/** By `BenefitType`. */
const PAGES = [CptName.ViewFundGrow, CptName.ViewFundRecruit, CptName.ViewGift, CptName.ViewSignInMon] as const;

const RED_TAG_EVENTS = [
  OnMessage.RefreshFundGrowRedTag,
  OnMessage.RefreshFundRecruitRedTag,
  OnMessage.RefreshGiftRedTag,
  OnMessage.RefreshSignInMonRedTag,
  // A track or a level was bought.
  OnMessage.RefreshDailyTask,
] as const;

/** The benefit hub: a tab for each fund, the gift pass and the monthly sign-in, as far as they are on offer. */
export class ViewBenifit extends GameScreen {
  protected override readonly view = GD.View.ViewBenifit;

  hub!: CptHub;

  private initPage: GD.BenefitType = BenefitType.Null;

  protected override get resBar(): readonly number[] {
    return [ItemId.Coin, ItemId.Diamond];
  }

  /** Chooses the first page; if that is not on offer, the first one that is opens. */
  setInitPage(page: GD.BenefitType): void {
    this.initPage = page;
  }

  protected override start(): void {
    this.hub.onShow = (page) => this.openView(page);
    for (const event of RED_TAG_EVENTS) this.subscribe(event, this.refreshDots);
    this.subscribe(OnMessage.DayChange, () => this.build(this.hub.tabs.selected));
    this.build(this.initPage);
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  private build(wanted: number): void {
    const offered = BENEFITS.map((benefit) => benefit.isOffered());
    this.hub.tabs.showOnly(offered);
    this.hub.show(offered[wanted] ? wanted : offered.indexOf(true));
    this.refreshDots();
  }

  private openView(page: number): void {
    const areas = this.hub.pages.children;
    for (const area of areas) area.destroyChildren();
    // As long as the page is missing, a tap on its tab asks for it again.
    this.hub.tabs.repeats = true;
    GViewTop.loadView(PAGES[page], areas[page], (view) => {
      this.hub.tabs.repeats = false;
      // A new day may have opened the page again while this one was loading.
      for (const other of areas[page].children.filter((node) => node !== view.node)) other.destroy();
    });
  }

  private refreshDots(): void {
    for (const [page, benefit] of BENEFITS.entries()) this.hub.tabs.setDot(page, benefit.hasRed());
  }

  protected override onClosed(): void {
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  protected override onDestroy(): void {
    GConfig.emitEvent(OnMessage.RefreshBenifitRed);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBenifit: ViewBenifit;
  }
}
