/*
 * Compares, in every lateUpdate, the slots that show and the size of the node with those of the
 * last layout. Only if something differs does it ask offerPlaces for new places and a common
 * scale.
 */
import { Component, type Node } from '../../engine/index.ts';
import { offerPlaces } from './offerPlaces.ts';

const isShown = (slot: Node): boolean => slot.active && slot.width > 0;

/** Places the offer buttons that show around the edges of its node, which is as large as the safe area. */
export class OfferRack extends Component {
  private shown: readonly Node[] = [];
  private readonly area = { width: 0, height: 0 };

  protected override lateUpdate(): void {
    const { node, area } = this;
    if (this.showsSameSlots() && area.width === node.width && area.height === node.height) return;

    const shown = node.children.filter(isShown);
    this.shown = shown;
    [area.width, area.height] = [node.width, node.height];
    const { scale, places } = offerPlaces(shown.length, area);
    for (const [index, slot] of shown.entries()) {
      slot.position = places[index];
      slot.scale = scale;
    }
  }

  private showsSameSlots(): boolean {
    let count = 0;
    // The count advances for visible slots only. If slots at the end have vanished, no pair
    // differs, but the count stays short of the old length.
    for (const slot of this.node.children) if (isShown(slot) && slot !== this.shown[count++]) return false;
    return count === this.shown.length;
  }
}
