import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { mergeRes, type ResInfo } from '../../base/utils/rewardLists.ts';
import { type Animation, type Label, type Node, resetOnRestart, type Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import { screenFlags } from '../../screens/screenFlags.ts';
import { ChestGroup, type RolledChest, reductionFor, rollChest } from './chestRoll.ts';

const { OnMessage, ResType } = GD;

/** An ad multiplies the main reward by this. */
const AD_FACTOR = 5;

/** Opens a chest of a map or of the hero dispatch. Taking its rewards is the only way out. */
export class ViewChest extends RewardAdScreen {
  /** Whether the screen of a map's chest is open. */
  static isShow = false;

  protected override readonly view = GD.View.ViewChest;

  ndRes2!: Node;
  spRes1Icon!: Sprite;
  lbRes1Num!: Label;
  lbLimit!: Label;
  lbResMax!: Label;
  ndAdBtn!: Node;
  ndGetBtn!: Node;
  ndDrop!: Node;
  ndPop!: Node;
  ndAdTag!: Node;
  chest!: Animation;

  /** The main reward and the extras. */
  res1: ResInfo | null = null;
  res2: ResInfo[] = [];
  group: number = ChestGroup.World;
  private book: RolledChest['book'] = () => {};
  /** Removes what the chest stood for, in the save that grants its rewards. Returns false if that was gone already. */
  spend: () => boolean = () => true;
  onTaken: () => void = () => {};
  /** Multiplies the main reward. */
  private factor = 1;

  override get isUnfinished(): boolean {
    return true;
  }

  initViewChest(group: number = ChestGroup.World): void {
    const { main, extras, book } = rollChest(group);
    this.group = group;
    this.book = book;
    this.res1 = main;
    this.res2 = extras;
    this.lbLimit.node.active = group === ChestGroup.World;
    if (group === ChestGroup.World) this.applyDailyReduction();
    this.showRewards();
    this.refreshBtn();
    this.ndAdTag.active = this.offersAdFreeTime;
    CCTools.addActionBreathe(this.ndPop, 0.9, 0.5);
    this.chest.play('open');
  }

  protected override start(): void {
    this.subscribe(OnMessage.UpdateTagAdShow, this.refreshBtn);
    this.subscribe(OnMessage.RefreshViewChest, this.refresh);
    if (screenFlags.isAutoGathering && GRecord.checkAdFree()) this.onClickRate5();
    else GMusic.playSE(GD.SoundName.GetRes);
  }

  private applyDailyReduction(): void {
    const count = GRecord.getChestToday() + 1;
    const percent = reductionFor(count);
    this.lbLimit.text =
      percent > 0
        ? DictManager.getFormatString('lb_chest_limit', count, percent)
        : DictManager.getFormatString('lb_chest_today', count);
    if (this.res1) this.res1 = { ...this.res1, count: Math.floor((this.res1.count * (100 - percent)) / 100) };
  }

  private showRewards(): void {
    const { res1 } = this;
    if (res1) {
      VeskAssetManager.setIcon(this.spRes1Icon, DbHelper.getResDb(res1.type, res1.id)?.icon ?? 'chest');
      this.lbRes1Num.text = `+${res1.count * AD_FACTOR}`;
      const box = addResBox(this.ndRes2, res1);
      if (box) box.canClick = false;
    }
    for (const extra of this.res2) addResBox(this.ndRes2, extra);
    // A box shows no number for a count of 0.
    for (const id of DbHelper.getConstArray('CHEST_DROP')) addResBox(this.ndDrop, { type: ResType.Item, id, count: 0 });
  }

  private get offersAdFreeTime(): boolean {
    return !ChannelConfig.hidePayInfo && GRecord.funcIsUnlock(GD.FuncId.Shop);
  }

  /**
   * Whether the player already has as much of the main reward's item as he can hold. What the other chests of the same
   * gathering have brought does not count.
   */
  private get isStoreFull(): boolean {
    const { res1 } = this;
    if (res1?.type !== ResType.Item) return false;
    const capacity = GRecord.getResMax(res1.id);
    const gathered = screenFlags.isAutoGathering ? mergeRes(screenFlags.showRes) : [];
    const brought = gathered.find(({ type, id }) => type === res1.type && id === res1.id)?.count ?? 0;
    return capacity > 0 && GRecord.getResItemCount(res1.id) - brought >= capacity;
  }

  /** Nobody is offered an ad for a reward that would be refused. */
  refreshBtn(): void {
    const { res1, isStoreFull } = this;
    this.ndAdBtn.active = res1 !== null && (!isStoreFull || GRecord.checkAdFree());
    if (!this.ndAdBtn.active) this.ndGetBtn.active = true;
    const claim = this.ndGetBtn.getComponent(JellyButton);
    if (claim) claim.colour = this.ndAdBtn.active ? JellyColour.Sky : JellyColour.Honey;
    this.lbResMax.node.active = isStoreFull;
    const name = res1 && DbHelper.getResDb(res1.type, res1.id)?.name;
    if (name) this.lbResMax.text = DictManager.getFormatString('lb_res_max', DictManager.getString(name));
  }

  /** After ad-free time was bought. */
  refresh(): void {
    this.refreshBtn();
    if (this.isStoreFull) this.ndGetBtn.active = !GRecord.checkAdFree();
    this.ndAdTag.active = this.offersAdFreeTime && !GRecord.checkAdLifelong();
  }

  onClickRate5(): void {
    this.watchAd(() => this.take(AD_FACTOR));
  }

  onClickGet(): void {
    if (this.takesTaps) this.take(1);
  }

  private take(factor: number): void {
    this.factor = factor;
    this.node.destroy();
  }

  /** Pays, whichever way the chest was closed. The main reward may exceed the capacity, unless the store is full already. */
  protected override onClosed(): void {
    ViewChest.isShow = false;
    const main = this.res1 && { ...this.res1, count: this.res1.count * this.factor };
    const gains = GRecord.savingOnce(() => {
      if (!this.spend()) return [];
      this.book();
      if (this.group === ChestGroup.World) GRecord.addChestToday();
      GRecord.countTask(GD.TaskId.OpenChest);
      // Asked before the extras, which may fill the store.
      const { isStoreFull } = this;
      const extras = GRecord.grant(this.res2, { save: false });
      if (isStoreFull) GViewTop.showDictToast('toast_shop_res_full');
      const credited = main && !isStoreFull ? GRecord.grant([main], { save: false }) : [];
      GRecord.addTotalChest();
      GRecord.saveGameRecord();
      return [...credited, ...extras];
    });
    if (screenFlags.isAutoGathering) screenFlags.showRes.push(...gains);
    this.onTaken();
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChest: ViewChest;
  }
}
