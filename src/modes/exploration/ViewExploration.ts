import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ExplorationMapData } from '../../base/tables/world.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node, ProgressBar, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import {
  calculateProgress,
  checkParam,
  claimRegion,
  entriesOf,
  FULLY_EXPLORED,
  regionsOf,
} from '../../record/world/regions.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { List } from '../../screens/lists/List.tsx';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { worldName, worldPicture } from '../common/worldNames.ts';
import type { CptExplorationEntry } from './CptExplorationEntry.ts';
import type { CptExplorationPage } from './CptExplorationPage.ts';

/** In world 0, each run of this many map ids is one region. */
const MAPS_PER_REGION = 10;

/** The checklist of the current world's regions, and their rewards. */
export class ViewExploration extends GameScreen {
  static readonly calculateProgress = calculateProgress;
  static readonly checkParam = checkParam;

  protected override readonly view = GD.View.ViewExploration;

  title!: Label;
  picture!: Sprite;
  tabs!: List<CptExplorationPage>;
  entry!: Part<CptExplorationEntry>;
  entries!: Node;
  bar!: ProgressBar;
  degree!: Label;
  rewards!: Node;
  claimButton!: JellyButton;
  takenMark!: Node;

  private regions: readonly ExplorationMapData[] = [];
  private region: ExplorationMapData | null = null;

  protected override start(): void {
    const world = GRecord.getWorld();
    this.title.text = worldName(world);
    VeskAssetManager.setSpriteFrame(this.picture, worldPicture(world));
    this.regions = regionsOf(world);
    // A single region bears the world's name and needs no tab.
    this.tabs.node.active = this.regions.length > 1;
    const here = world === 0 ? Math.floor(game.mapId / MAPS_PER_REGION) : 0;
    const page = here in this.regions ? here : 0;
    if (page in this.regions) this.refresh(this.regions[page]);
    this.tabs.scrollTo(page);
  }

  private refresh(region: ExplorationMapData): void {
    this.region = region;
    const degree = calculateProgress(region.id);
    const isTaken = GRecord.getExploredReward(region.id);
    this.tabs.show(this.regions, (tab, each) => {
      tab.init(each, () => this.refresh(each));
      tab.setSelected(each === region);
    });
    showParts(this.entry, this.entries, entriesOf(region), (row, entry) => row.init(entry));
    this.bar.progress = degree / FULLY_EXPLORED;
    this.degree.text = `${degree}/${FULLY_EXPLORED}`;
    for (const box of showRewardBoxes(this.rewards, region.reward)) {
      box.giftLock = degree < FULLY_EXPLORED;
      box.complete = isTaken;
    }
    this.claimButton.node.active = !isTaken;
    this.claimButton.colour = degree < FULLY_EXPLORED ? JellyColour.Disabled : JellyColour.Honey;
    this.takenMark.active = isTaken;
    GConfig.emitEvent(GD.OnMessage.RefreshExploration);
  }

  onClickGetReward(): void {
    const { region } = this;
    const gains = region && claimRegion(region);
    if (!gains) {
      GViewTop.showDictToast('toast_err_code_6012');
      return;
    }
    showGains(gains);
    this.refresh(region);
  }

  onClickTaken(): void {
    GViewTop.showDictToast('toast_err_code_6003');
  }
}
