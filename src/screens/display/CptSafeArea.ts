import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Align, Component } from '../../engine/index.ts';

/** Adds a top margin for the status bar, and a larger one on tall screens, which have notches. */
export class CptSafeArea extends Component {
  protected override onLoad(): void {
    const align = this.getComponent(Align);
    if (!align || align.top === null) return;
    const isLong = CCTools.getVisibleSize().height - GD.DesignSize.height > 20;
    align.top += isLong ? 120 : 60;
  }
}
