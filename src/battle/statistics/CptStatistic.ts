import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { Component, type Label, type Sprite } from '../../engine/index.ts';
import type { Statistic } from './statistics.ts';

/** One line of the statistics. */
export class CptStatistic extends Component {
  icon!: Sprite;
  nameLabel!: Label;
  valueLabel!: Label;

  show({ name, value, icon }: Statistic): void {
    this.nameLabel.text = name;
    this.valueLabel.text = value;
    VeskAssetManager.setIcon(this.icon, icon);
  }
}
