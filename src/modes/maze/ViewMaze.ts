import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { game } from '../../battle/running.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import type { Label, Node, Sprite, Toggle } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { heldMazes, mazeDifficulty } from './mapItems.ts';

/** The item that stands for all map items, and lists where they come from. */
const ANY_MAP = 185;
const DIFFICULTY_COLOURS = [JellyColour.Teal, JellyColour.Sky, JellyColour.Violet, JellyColour.Coral];

/** Starts a plain maze run for one of the player's map items. */
export class ViewMaze extends GameScreen {
  protected override readonly view = GD.View.ViewMaze;

  mazeIcon!: Sprite;
  glow!: Node;
  /** What shows before a maze is picked, and after. */
  pickHint!: Node;
  details!: Node;
  enterButton!: Node;
  mazeName!: Label;
  description!: Label;
  difficultyTag!: JellyButton;
  difficulty!: Label;
  drops!: Node;
  continuousRow!: Node;
  continuous!: Toggle;
  continuousHelp!: Node;
  adFreeButton!: Node;

  /** The picked maze. */
  id = 0;

  protected override start(): void {
    const { RefreshViewChest, UpdateTagAdShow } = GD.OnMessage;
    for (const event of [RefreshViewChest, UpdateTagAdShow]) this.subscribe(event, this.refreshButtons);
    this.refreshButtons();
  }

  private refreshButtons(): void {
    const isAdFree = GRecord.checkAdFree();
    this.continuousRow.active = !ChannelConfig.hidePayInfo;
    this.adFreeButton.active = !isAdFree;
    if (!isAdFree) this.continuous.isChecked = false;
  }

  initMaze(id: number): void {
    const maze = DBManager.getMazeData(id);
    if (!maze) return;
    this.id = id;
    this.pickHint.active = false;
    for (const node of [this.details, this.glow, this.enterButton]) node.active = true;
    VeskAssetManager.setIcon(this.mazeIcon, maze.icon);
    this.mazeName.text = DictManager.getString(maze.name);
    this.description.text = DictManager.getString(maze.desc);
    const difficulty = mazeDifficulty(MainHeroManager.getTeamPower(), maze.power);
    this.difficulty.text = DictManager.getString(`lb_diff${difficulty}`);
    this.difficultyTag.colour = DIFFICULTY_COLOURS[difficulty];
    showRewardBoxes(
      this.drops,
      maze.drops.map((item) => ({ type: GD.ResType.Item, id: item, count: 0 })),
    );
  }

  onClickSelect(): void {
    VeskScript.endSuspend(SuspendTag.TeachStep);
    if (heldMazes().length === 0) {
      GViewTop.itemNotEnough(ANY_MAP, 0, false);
      return;
    }
    GViewTop.loadView(AD.CptName.ViewMazeSelect, null, (list) => {
      list.onPick = (id) => this.initMaze(id);
    });
  }

  onClickDiff(): void {
    const line = (key: string, power = 0) => `${DictManager.getString(key)}  ${JSTools.numWithComma(power)}`;
    const powers = [
      line('lb_recommend', DBManager.getMazeData(this.id)?.power),
      line('lb_current', MainHeroManager.getTeamPower()),
    ];
    GViewTop.showViewInfo(this.difficultyTag.node, this.difficulty.text, powers.join('\n'));
  }

  onClickContinuous(): void {
    if (!this.continuous.isChecked || GRecord.checkAdFree()) return;
    this.continuous.isChecked = false;
    GViewTop.showDictToast('toast_ad_free_required');
  }

  onClickContinuousTip(): void {
    GViewTop.showViewItemInfo(this.continuousHelp, { name: 'lb_maze_continuous', desc: 'lb_maze_continuous_tips' });
  }

  onClickAdFree(): void {
    GViewTop.loadView(AD.CptName.ViewAdfreePop);
  }

  onClickEnter(): void {
    VeskScript.endSuspend(SuspendTag.TeachStep);
    const { id } = this;
    if (GRecord.getResMapCount(id) < 1) {
      GViewTop.itemNotEnough(ANY_MAP);
      return;
    }
    game.enterMazeMap(id, {
      continuousMaze: this.continuous.isChecked ? id : -1,
      ticket: { type: GD.ResType.Map, id },
      waitsForServer: true,
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMaze: ViewMaze;
  }
}
