import { GMusic } from '../../base/audio/GMusic.ts';
import type { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { DmgStatics } from '../../battle/combat/DmgStatics.ts';
import type { Run } from '../../battle/director/Run.ts';
import { DropManager } from '../../battle/drops/DropManager.ts';
import { growIn } from '../../battle/results/growIn.ts';
import { game, heroMgr } from '../../battle/running.ts';
import { Layout, type Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import { pauseWorldWith } from '../../screens/top/pausingScreens.ts';
import type { ShownReward } from './settle.ts';

const SECONDS_PER_BOX = 0.1;
const BOXES_PER_ROW = 4;
const SINGLE_ROW_PADDING = 105;

/** What the victory and the defeat of a maze run share: the entrance, and the rewards that appear one by one. */
export abstract class SettlementScreen extends GameScreen {
  background!: Node;
  heading!: Node;
  panel!: Node;
  boxes!: Node;
  emptyHint!: Node;
  /** The screen closes only while this shows. */
  nContinue!: Node;

  protected run!: Run;

  override get isUnfinished(): boolean {
    return !this.run.isSweep;
  }

  override get listsGains(): boolean {
    return true;
  }

  protected override get canClose(): boolean {
    return this.nContinue.active;
  }

  /** The settled run ends, unless the next one has already begun. */
  protected override onClosed(): void {
    if (game.run !== this.run) return;
    DropManager.clearStatistics();
    this.leaveMaze();
  }

  protected leaveMaze(): void {
    game.exitMazeMap();
  }

  /** After `delay` seconds, pauses the world and covers it. Returns the release of the player's input. */
  protected enter(delay: number, sound: GD.SoundName, run: Run): () => void {
    this.run = run;
    if (!run.isSweep) {
      heroMgr.autoMove = false;
      DmgStatics.showLog();
    }
    this.heading.scale = 0;
    this.panel.scale = 0;
    this.scheduleOnce(() => {
      GMusic.playSE(sound);
      pauseWorldWith(this.node);
      this.background.active = true;
    }, delay);
    return this.holdInput();
  }

  protected reveal(rewards: readonly ShownReward[], delay: number, done: () => void): void {
    if (rewards.length <= BOXES_PER_ROW) this.centreSingleRow();
    this.emptyHint.active = rewards.length === 0;
    this.scheduleOnce(() => {
      const steps = growIn(this.heading, this.panel);
      for (const reward of rewards) steps.call(() => this.addBox(reward)).delay(SECONDS_PER_BOX);
      steps.call(done).start();
    }, delay);
  }

  private centreSingleRow(): void {
    const grid = this.boxes.getComponent(Layout);
    if (grid) grid.paddingTop = SINGLE_ROW_PADDING;
  }

  private addBox(reward: ShownReward): void {
    const box = addResBox(this.boxes, reward);
    if (!box) return;
    box.first = reward.first === true;
    CCTools.addActionPopUp(box.node);
  }
}
