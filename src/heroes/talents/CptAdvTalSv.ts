import { arrangeNow, Component, type Node, type ScrollView } from '../../engine/index.ts';
import type { CptAdvInfo } from './CptAdvInfo.ts';
import { CptAdvTal } from './CptAdvTal.ts';
import { centreOn, scrollBottomTo, visibleBottom } from './upwardScrolling.ts';

/** The page of the advanced talent tree. */
export class CptAdvTalSv extends Component {
  cptAdvInfo!: CptAdvInfo;
  cptAdvTalParent!: Node;
  scrollView!: ScrollView;

  protected override start(): void {
    const talents = this.cptAdvTalParent.getComponentsInChildren(CptAdvTal);
    for (const talent of talents) talent.bindCptInfo(this.cptAdvInfo);
    this.cptAdvInfo.bindCptAdvTalSv(this);
    arrangeNow();
    centreOn(this.scrollView, Math.max(0, ...talents.map(({ isUnlocked, node }) => (isUnlocked ? node.y : 0))));
  }

  /** Scrolls up by a distance, if it is above 0. */
  scrollSv(distance: number): void {
    if (distance > 0) scrollBottomTo(this.scrollView, visibleBottom(this.scrollView) + distance, 0.1);
  }

  /** A tap on the background. */
  onClicked(): void {
    this.cptAdvInfo.hideAdvTalInfo();
  }
}
