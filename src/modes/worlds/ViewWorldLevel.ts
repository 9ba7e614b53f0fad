import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { WorldLevelData } from '../../base/tables/world.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { type Label, type Node, type RichText, type Sprite, stopTweens } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { keyOfVictory } from '../../record/progress/difficulty.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { WHITE } from '../../screens/kit/style.ts';
import type { List } from '../../screens/lists/List.tsx';
import { ask } from '../../screens/top/systemDialogs.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { difficultyName, worldName, worldPicture } from '../common/worldNames.ts';
import type { CptSelectWorld } from './CptSelectWorld.ts';
import { LEVELS_PER_WORLD, levelRow, travelToWorld } from './worldTravel.ts';

const TOO_WEAK = 0xff4141;
const REWARD_SCALE = 0.8;

function worldsOfThisBuild(): number[] {
  const offered = rowsOf('WorldLevelData').filter(({ channel }) => channel.includes(ChannelConfig.channel));
  return JSTools.generateArray(0, Math.max(0, ...offered.map(({ world }) => world)));
}

/** Chooses a world and its difficulty, pays first-clear rewards and travels there. */
export class ViewWorldLevel extends GameScreen {
  protected override readonly view = GD.View.ViewWorldLevel;

  tabs!: List<CptSelectWorld>;
  title!: Label;
  picture!: Sprite;
  condition!: RichText;
  relicLimit!: Label;
  levelName!: Label;
  power!: Label;
  leftArrow!: Node;
  rightArrow!: Node;
  reward!: Node;
  rewardGlow!: Node;
  drops!: Node;
  changeButton!: Node;
  enterButton!: Node;
  expeditionButton!: Node;
  expeditionLock!: Node;
  expeditionDot!: Node;

  /** What is shown; browsing stores nothing. */
  world = GRecord.getWorld();
  private level = 0;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.Coin, GD.ItemId.Diamond];
  }

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshExpedite, this.refreshExpedition);
    this.subscribe(GD.OnMessage.DayChange, this.refreshExpedition);
    this.subscribe(GD.OnMessage.SelectWorld, this.selectWorld);
    this.showWorld(this.world);
    this.tabs.scrollTo(Math.max(0, this.world - 1));
  }

  selectWorld(tab: CptSelectWorld): void {
    this.showWorld(tab.world);
  }

  private showWorld(world: number): void {
    this.world = world;
    this.tabs.show(worldsOfThisBuild(), (tab, each) => tab.initCptSelectWorld(each, each === world));
    this.title.text = worldName(world);
    VeskAssetManager.setSpriteFrame(this.picture, worldPicture(world));
    this.expeditionButton.active = world > 0;
    this.refreshExpedition();
    this.showLevel(Math.min(GRecord.getDiffMax(world), GRecord.getDifficulty(world)));
  }

  private relicLimitText(): string {
    const material = GD.ItemId.RelicUpRes + this.world - 1;
    return DictManager.getFormatString(
      'remains_count_limit',
      GRecord.getLimNum(material),
      GRecord.getRelicUpMax(material),
    );
  }

  private refreshExpedition(): void {
    this.relicLimit.text = this.world > 0 ? this.relicLimitText() : '';
    this.checkRedDot();
  }

  checkRedDot(): void {
    const { world } = this;
    const isUnlocked = world > 0 && GRecord.isExpediteUnlocked(world);
    this.expeditionLock.active = !isUnlocked;
    this.expeditionDot.active = GRecord.isExpediteTimeUp(world) || (isUnlocked && GRecord.getExpediteSec(world) === 0);
  }

  private showLevel(level: number): void {
    this.level = level;
    const row = levelRow(this.world, level);
    if (!row) {
      CCTools.error('initViewWorldLevel  error!!', LEVELS_PER_WORLD * this.world + level);
      return;
    }
    const cleared = GRecord.getDiffMax(this.world);
    const isChosen = level === GRecord.getDifficulty(this.world);
    this.condition.text = DictManager.getString(keyOfVictory('lb_unlock_tip', this.world, level));
    this.levelName.text = difficultyName(level);
    this.power.text = DictManager.getFormatString('lb_rec_power', JSTools.numWithComma(row.power));
    this.power.color = GRecord.getPowerMax() >= row.power ? WHITE : TOO_WEAK;
    this.leftArrow.active = level > 0;
    this.rightArrow.active = level < LEVELS_PER_WORLD - 1 && level < cleared;
    this.changeButton.active = level <= cleared && !isChosen;
    this.enterButton.active = row.rank >= 0 && isChosen;
    this.showReward(row);
    for (const box of showRewardBoxes(this.drops, row.drop)) box.hideCount();
  }

  private showReward(row: WorldLevelData): void {
    const isTaken = GRecord.getDiffAward(this.world, this.level) === 1;
    const isDue = !isTaken && this.level < GRecord.getDiffMax(this.world);
    stopTweens(this.reward);
    this.reward.scale = REWARD_SCALE;
    this.rewardGlow.active = isDue;
    if (isDue) CCTools.addActionBreathe(this.reward);
    for (const box of showRewardBoxes(this.reward, [row.res])) {
      box.complete = isTaken;
      if (isDue) box.onClickFunc = () => this.claimReward(row);
    }
  }

  private claimReward(row: WorldLevelData): void {
    if (GRecord.getDiffAward(this.world, this.level)) return;
    const gains = GRecord.savingOnce(() => {
      GRecord.setDiffAward(this.world, this.level, 1);
      return GRecord.grant([row.res], { toast: false });
    });
    this.showReward(row);
    showGains(gains);
  }

  onClickLeft(): void {
    if (this.leftArrow.active) this.showLevel(this.level - 1);
  }

  onClickRight(): void {
    if (this.rightArrow.active) this.showLevel(this.level + 1);
  }

  onClickStart(): void {
    const { world, level } = this;
    ask((dialog) => {
      dialog.title = DictManager.getString('title_change_lv');
      dialog.tips = DictManager.getString('lb_change_lv');
      dialog.tipsSize = 32;
      dialog.isLoss = true;
      dialog.confirmFunc = () => {
        this.node.destroy();
        travelToWorld(world, level);
      };
    });
  }

  onClickEnter(): void {
    this.node.destroy();
    travelToWorld(this.world, this.level);
  }

  onExpediteBtnClicked(): void {
    const { world } = this;
    if (GRecord.isExpediteUnlocked(world))
      GViewTop.loadView(AD.CptName.ViewExpedite, null, (view) => view.initView(world));
    else GViewTop.showDictToast('toast_no_unlock_exped');
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewWorldLevel: ViewWorldLevel;
  }
}
