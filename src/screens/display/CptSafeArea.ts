import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Align, Component } from '../../engine/index.ts';

/** Moves what is aligned to the top further down, more so on long screens, where notches and clocks are. */
export class CptSafeArea extends Component {
  protected override onLoad(): void {
    const align = this.getComponent(Align);
    if (!align || align.top === null) return;
    const isLong = CCTools.getVisibleSize().height - GD.DesignSize.height > 20;
    align.top += isLong ? 120 : 60;
  }
}
