import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';

/** A row in the list of map items. */
export class CptMazeBox extends Component {
  box!: Node;
  mazeName!: Label;
  power!: Label;

  onPick: () => void = () => {};

  initMazeBox(id: number, count: number): void {
    const maze = DBManager.getMazeData(id);
    if (!maze) return;
    for (const box of showRewardBoxes(this.box, [{ type: GD.ResType.Map, id, count }])) box.canClick = false;
    this.mazeName.text = DictManager.getString(maze.name);
    this.power.text = DictManager.getFormatString('lb_rec_power', JSTools.numWithComma(maze.power));
  }

  onClick(): void {
    GMusic.playSE(GD.SoundName.SelectMaze);
    VeskScript.endSuspend(SuspendTag.TeachStep);
    this.onPick();
  }
}
