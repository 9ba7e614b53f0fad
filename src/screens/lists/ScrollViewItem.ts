import { CCTools } from '../../base/utils/CCTools.ts';
import {
  Component,
  type ComponentHandler,
  callHandlers,
  intersects,
  type Node,
  NodeEvent,
} from '../../engine/index.ts';

/** Calls handlers when a row of a scroll view enters or leaves the view. By default the row is hidden while outside. */
export class ScrollViewItem extends Component {
  /** The scroll view's node. */
  m_ndTarget: Node | null = null;
  m_ehOnShow: ComponentHandler | null = null;
  m_ehOnHide: ComponentHandler | null = null;

  private m_bShow = true;

  protected override start(): void {
    this.initScrollViewItem(this.m_ndTarget, this.m_ehOnShow, this.m_ehOnHide);
  }

  protected override onDestroy(): void {
    this.m_ndTarget?.events.clearTarget(this);
  }

  /** Watches a scroll view. */
  initScrollViewItem(
    target: Node | null,
    onShow: ComponentHandler | null = null,
    onHide: ComponentHandler | null = null,
  ): void {
    if (!target?.isValid) return;
    this.m_ndTarget?.events.clearTarget(this);
    this.m_ndTarget = target;
    this.m_ehOnShow = onShow;
    this.m_ehOnHide = onHide;
    target.on(NodeEvent.Scrolling, this.refresh, this);
    target.on(NodeEvent.Resized, this.refresh, this);
    // Waits until the list has been laid out.
    this.unschedule(this.refresh);
    this.scheduleOnce(this.refresh, 0.1);
  }

  onShow(): void {
    this.node.opacity = 255;
  }

  onHide(): void {
    this.node.opacity = 0;
  }

  refresh(): void {
    const { node, m_ndTarget } = this;
    if (!node.parent || !m_ndTarget?.isValid) return;
    const shows = intersects(CCTools.getNodeRectInTarget(node.parent, m_ndTarget), node.boundingBox);
    if (shows === this.m_bShow) return;
    this.m_bShow = shows;
    const handler = shows ? this.m_ehOnShow : this.m_ehOnHide;
    if (handler) callHandlers([handler], this);
    else if (shows) this.onShow();
    else this.onHide();
  }
}
