import { Component, type Node } from '../../engine/index.ts';
import { offerPlaces } from './offerPlaces.ts';

/** Places the offer buttons that show around the edges of its node, which is as large as the safe area. */
export class OfferRack extends Component {
  private shown: readonly Node[] = [];
  private readonly area = { width: 0, height: 0 };

  protected override lateUpdate(): void {
    const { node, area } = this;
    const shown = node.children.filter((slot) => slot.active && slot.width > 0);
    const isSame = shown.length === this.shown.length && shown.every((slot, index) => slot === this.shown[index]);
    if (isSame && area.width === node.width && area.height === node.height) return;

    this.shown = shown;
    [area.width, area.height] = [node.width, node.height];
    const { scale, places } = offerPlaces(shown.length, area);
    for (const [index, slot] of shown.entries()) {
      slot.position = places[index];
      slot.scale = scale;
    }
  }
}
