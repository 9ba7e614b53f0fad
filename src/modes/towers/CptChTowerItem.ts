import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { powerAdvice } from '../common/powerAdvice.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { addFoe } from '../common/showFoe.ts';
import { showTowerCamp } from './floors.ts';

/** Between two foes, before the row of them is scaled. */
const FOE_SPACING = 125;

/** A floor of a tower with its foes and rewards. Only the next floor can be entered. */
export class CptChTowerItem extends Component {
  background!: Sprite;
  camp!: Sprite;
  floorLabel!: Label;
  power!: Label;
  foes!: Node;
  awards!: Node;
  button!: Node;
  lock!: Node;
  /** On the lock: the floor is still ahead, or cleared. */
  aheadMark!: Node;
  clearedMark!: Node;

  onPick: () => void = () => {};

  initChTowerData(id: number): void {
    const row = DBManager.getChTowerData(id);
    const tower = row && DBManager.getChTowerTypeData(row.type);
    if (!row || !tower) return;
    const next = GRecord.getChTowerLv(row.type) + 1;
    this.node.name = `floor${row.floor}`;
    showTowerCamp(this.camp, tower);
    VeskAssetManager.setSpriteFrame(this.background, `${AD.Path.Challenge}floor${row.type}`);
    this.floorLabel.text = DictManager.getFormatString('lb_ch_tower_floor', row.floor);
    this.power.text = powerAdvice(row.mazeId);
    this.button.active = row.floor === next;
    this.lock.active = row.floor !== next;
    this.aheadMark.active = row.floor > next;
    this.clearedMark.active = row.floor < next;
    this.showFoes(DBManager.getMazeData(row.mazeId)?.enemies ?? []);
    showRewardBoxes(this.awards, row.awards);
  }

  /** Each kind once. The tall ones, which a maze lists last, stand first, where no text is above them. */
  private showFoes(enemies: readonly number[]): void {
    this.foes.destroyChildren();
    const figures = [...new Set(enemies)].reverse().flatMap((id) => addFoe(this.foes, id) ?? []);
    for (const [index, figure] of figures.entries()) figure.x = -FOE_SPACING * index;
  }

  onClick(): void {
    this.onPick();
  }
}
