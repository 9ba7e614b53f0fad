import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Reward } from '../../base/tables/columns.ts';
import type { FundGrowData, FundRecruitData, GiftDateData } from '../../base/tables/season.ts';
import { mergeRes } from '../../base/utils/rewardLists.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import { GIFT_PASS, GROWTH_FUND, RECRUIT_FUND, type RewardTracks } from '../rules/rewardTracks.ts';

const FundBuyType = { Gift: 0, Grow: 1, Recruit: 2 } as const;
type FundBuyType = (typeof FundBuyType)[keyof typeof FundBuyType];

const TRACKS: readonly RewardTracks[] = [GIFT_PASS, GROWTH_FUND, RECRUIT_FUND];

/** The buy index of both paid tracks together. */
const BOTH = 2;

type Offer = GiftDateData | FundGrowData | FundRecruitData;

/** What the record grants with a track's marker. */
const immediateRewards = (offer: Offer, paidTrack: number): readonly Reward[] =>
  'reward1' in offer ? [offer.reward1, offer.reward2][paidTrack] : [];

const allRewards = (kind: FundBuyType, offer: Offer, paidTrack: number): Reward[] => [
  ...immediateRewards(offer, paidTrack),
  ...TRACKS[kind].levels().map(({ rewards }) => rewards[paidTrack + 1]),
];

/** Sells one paid track of the gift pass or of a fund, or both together. */
export class ViewFundBuy extends GameScreen {
  /** The scenes, by `FundBuyType`. */
  pictures: Node[] = [];
  spBg!: Sprite;
  lbTitle!: Label;
  /** The section of immediate rewards. */
  ndReward1!: Node;
  lbCur!: Label;
  ndContentCur!: Node;
  lbAll!: Label;
  ndContentAll!: Node;
  buyButton!: CptPriceButton;
  lbSellOut!: Label;
  ndPanelBoth!: Node;
  lbBoth!: Label;
  ndContentBoth!: Node;
  buyBothButton!: CptPriceButton;

  private offer!: Offer;
  private tracks!: RewardTracks;
  private pIndex = 0;

  initViewFundBuyWithGiftData(season: GiftDateData, paidTrack: number): void {
    this.lbCur.text = DictManager.getString(season.tip1[paidTrack]);
    this.show(FundBuyType.Gift, season, paidTrack, [...season.tip2.slice(0, BOTH), season.tip1[BOTH]]);
  }

  initViewFundBuyWithFundGrowData(offer: FundGrowData, paidTrack: number): void {
    this.show(FundBuyType.Grow, offer, paidTrack, offer.tip);
  }

  initViewFundBuyWithFundRecruitData(season: FundRecruitData, paidTrack: number): void {
    this.show(FundBuyType.Recruit, season, paidTrack, season.tip);
  }

  protected override onLoad(): void {
    // The season may be another one by then.
    this.subscribe(GD.OnMessage.DayChange, () => this.node.destroy());
    this.subscribe(GD.OnMessage.RefreshView, this.refresh);
  }

  /** `captions` are the keys of the texts over the rewards, by buy index. */
  private show(kind: FundBuyType, offer: Offer, paidTrack: number, captions: readonly string[]): void {
    this.offer = offer;
    this.tracks = TRACKS[kind];
    this.pIndex = paidTrack;
    for (const [index, picture] of this.pictures.entries()) picture.active = index === kind;
    VeskAssetManager.setSpriteFrame(this.spBg, AD.Path.Shop + offer.bg[paidTrack]);
    this.lbTitle.text = DictManager.getString(offer.title[paidTrack]);

    this.ndReward1.active = kind === FundBuyType.Gift;
    showGoods(this.ndContentCur, immediateRewards(offer, paidTrack));
    this.lbAll.text = DictManager.getString(captions[paidTrack]);
    showGoods(this.ndContentAll, mergeRes(allRewards(kind, offer, paidTrack)));

    this.lbSellOut.text = DictManager.getString(kind === FundBuyType.Gift ? 'lb_gift_sell_out' : 'lb_fund_sell_out');
    this.lbBoth.text = DictManager.getString(captions[BOTH]);
    showGoods(this.ndContentBoth, mergeRes([...allRewards(kind, offer, 0), ...allRewards(kind, offer, 1)]));
    this.buyBothButton.showPrice(offer.priceId[BOTH], offer.priceIdAllDis);
    this.refresh();
  }

  private refresh(): void {
    const { isBought } = this.tracks;
    if (isBought(this.pIndex)) this.buyButton.hide();
    else this.buyButton.showPrice(this.offer.priceId[this.pIndex]);
    this.lbSellOut.node.active = isBought(this.pIndex);
    this.ndPanelBoth.active = !isBought(0) && !isBought(1);
  }

  onClickBtnBuy(): void {
    this.buy(this.pIndex);
  }

  onClickBtnBuyBoth(): void {
    this.buy(BOTH);
  }

  private buy(index: number): void {
    if (!this.isValid) return;
    buyProduct(this, this.offer.prodId[index], { asToasts: true, onDelivered: () => this.node.destroy() });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFundBuy: ViewFundBuy;
  }
}
