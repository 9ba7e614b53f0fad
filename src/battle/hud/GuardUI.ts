import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type ProgressBar } from '../../engine/index.ts';
import { game } from '../running.ts';

/** The display of a guard run: level, experience, waves and the health of the guarded building. */
export class GuardUI extends Component {
  lbLv!: Label;
  ndExp!: ProgressBar;
  lbWave!: Label;
  lbWaveCD!: Label;
  ndHp!: ProgressBar;

  protected override update(): void {
    const map = game.curMap;
    this.lbLv.text = `Lv.${map.guardLv}`;
    this.ndExp.progress = map.guardExp / map.guardExpNext;
    this.lbWave.text = `${map.curWave}/${map.maxWave}`;
    this.lbWaveCD.node.active = map.curWave < map.maxWave;
    this.lbWaveCD.text = DictManager.getFormatString('lb_wave_cd', Math.ceil(map.waveCD));
    const building = map.guardBuilding;
    if (building) this.ndHp.progress = building.hp / building.hpMax;
  }
}
