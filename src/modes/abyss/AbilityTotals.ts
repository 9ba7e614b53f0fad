import { GD } from '../../base/define/GD.ts';
import { Component, type Label } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';

const { Prop } = GD;

const percentText = (percent: number): string => (percent > 0 ? `+${percent}%` : '');

/** What all held abilities add to each hero's attack and health, in points and in percent. */
export class AbilityTotals extends Component {
  attack!: Label;
  attackRate!: Label;
  health!: Label;
  healthRate!: Label;

  refresh(): void {
    this.attack.text = String(MainHeroManager.getTempAllProp(Prop.Attack));
    this.attackRate.text = percentText(MainHeroManager.getTempAllProp(Prop.AtkRate));
    this.health.text = String(MainHeroManager.getTempAllProp(Prop.Hp));
    this.healthRate.text = percentText(MainHeroManager.getTempAllProp(Prop.HpRate));
  }
}
