import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { instantiate, type Node, type NumberLabel, type ProgressBar } from '../../engine/index.ts';
import type { Run } from '../director/Run.ts';
import { game } from '../running.ts';
import { bossProgress } from './bossProgress.ts';

/** The display of a boss run: damage, time and, with the extra ticket, the way to the next reward. */
export class ChBossUI extends GameComponent {
  lbDmg!: NumberLabel;
  lbTime!: NumberLabel;
  /** The bar with its stars and the chest. */
  ndChest!: Node;
  spChest!: ProgressBar;
  /** Each holds one star, which is copied for the other thresholds. */
  ndStarBg!: Node;
  ndStar!: Node;
  lbChest!: NumberLabel;

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.BossDmgChange, this.updateDmg);
  }

  init({ curChEx, chDmgs }: Run): void {
    this.node.active = true;
    this.ndChest.active = curChEx;
    for (const row of [this.ndStarBg, this.ndStar]) placeStars(row, chDmgs.length);
    this.updateDmg(0);
  }

  hide(): void {
    this.node.active = false;
  }

  /** The director has counted the reached thresholds by now: it subscribed first. */
  updateDmg(total: number): void {
    this.lbDmg.text = JSTools.numToKMB(total, 2);
    const { run } = game;
    if (!run?.curChEx) return;
    const reached = run.curChRate;
    for (const [index, star] of this.ndStar.children.entries()) star.active = index < reached;
    this.spChest.progress = bossProgress(total, run.chDmgs, reached);
    this.lbChest.text = `×${reached}`;
  }

  protected override update(): void {
    if (game.curMap) this.lbTime.text = JSTools.secondToMC(game.curMap.mapCD);
  }
}

/** Puts a star at the end of each segment of the row. */
function placeStars(row: Node, count: number): void {
  while (row.children.length < count) row.addChild(instantiate(row.children[0]));
  for (const [index, star] of row.children.entries()) {
    star.active = index < count;
    if (star.active) star.x = row.width * ((index + 1) / count - 0.5);
  }
}
