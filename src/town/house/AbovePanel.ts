import { Align, Component, type Node, NodeEvent } from '../../engine/index.ts';
import { MARGIN } from '../../screens/kit/style.ts';

/** Keeps the lower edge of its node at a distance above a panel whose height may change. */
export class AbovePanel extends Component {
  panel!: Node;
  distance = 0;

  protected override onLoad(): void {
    this.panel.on(NodeEvent.Resized, this.follow, this);
    this.follow();
  }

  private follow(): void {
    const align = this.getComponent(Align);
    if (align) align.bottom = MARGIN.bottom + this.panel.height + this.distance;
  }
}
