import { CCTools } from '../../base/utils/CCTools.ts';
import {
  arrangeNow,
  Component,
  input,
  isValid,
  type Node,
  type Point,
  ScrollView,
  toScreen,
} from '../../engine/index.ts';
import { ViewLayers } from '../top/ViewLayers.ts';
import { findVisible } from './findVisible.ts';

/** Seconds between two searches for the target. */
const PAUSE = 0.2;
const ASIDE = -50;

/** Darkens the screen except for one node, and blocks touches everywhere else. */
export abstract class TouchGuide extends Component {
  /** Lies on the middle of the node and carries the finger. */
  m_ndTouchArea!: Node;
  /** The hole, as large as the node. */
  m_ndMask!: Node;
  m_sPath = 'null';
  /** The searches that are left. */
  m_iCount = 5;

  private times = 0;
  private target: Node | null = null;
  private lost?: () => void;

  /** Points at the node at a scene path as soon as it exists. If it never does, the view closes and calls `lost`. */
  protected pointTo(path: string, times: number, lost?: () => void): void {
    this.lost = lost;
    this.m_sPath = path;
    this.times = times;
    this.search();
  }

  protected override lateUpdate(): void {
    if (!this.target) return;
    if (isValid(this.target)) this.lieOn(this.target);
    else this.search();
  }

  private search(): void {
    this.target = null;
    this.m_iCount = this.times;
    this.m_ndTouchArea.x = ASIDE;
    this.m_ndTouchArea.active = true;
    this.m_ndMask.setSize(0, 0);
    this.unschedule(this.look);
    this.schedule(this.look, PAUSE);
  }

  private look(): void {
    const found = findVisible(this.m_sPath);
    if (isValid(found)) {
      this.unschedule(this.look);
      this.target = found;
      scrollIntoView(found);
      this.lieOn(found);
      return;
    }
    this.m_iCount--;
    if (this.m_iCount > 0) return;
    this.unschedule(this.look);
    this.node.destroy();
    CCTools.error('not find aim node');
    this.lost?.();
  }

  /** Follows the target's position on screen, which changes when a list scrolls or the window is resized. */
  private lieOn(target: Node): void {
    const { from, to } = boundsOf(target);
    this.m_ndTouchArea.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
    this.m_ndMask.setSize(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
    // The cover steps aside while another screen, such as that of a defeat, or a line of another lesson lies over the
    // target.
    this.m_ndTouchArea.active = !this.isBehindAnother(target);
  }

  private isBehindAnother(target: Node): boolean {
    const { x, y } = this.m_ndTouchArea.position;
    const [receiver, layers] = [input().find(x, y), ViewLayers.instance];
    if (!receiver || !layers) return false;
    const { scriptUI, gameUI, gonggaoUI, topGameUI } = layers;
    const screens = [scriptUI, gameUI, gonggaoUI, topGameUI].flatMap(({ children }) => children);
    const front = screens.find((screen) => receiver === screen || receiver.isBelow(screen));
    return front !== undefined && front !== this.node && !target.isBelow(front);
  }
}

/** The player may have scrolled before the lesson came this far, and cannot scroll back under the cover. */
function scrollIntoView(target: Node): void {
  let list = target.parent;
  while (list && !list.getComponent(ScrollView)) list = list.parent;
  const scroll = list?.getComponent(ScrollView);
  if (!list || !scroll) return;
  arrangeNow(); // the list may have been filled in this frame
  // Measured in the list's own units: a screen that is still popping up is drawn smaller.
  const [view, place] = [list.rect, CCTools.getNodeRectInTarget(list, target)];
  const beyond = (axis: 'x' | 'y', size: 'width' | 'height') =>
    Math.min(0, place[axis] - view[axis]) + Math.max(0, place[axis] + place[size] - view[axis] - view[size]);
  const { offset, horizontal, vertical } = scroll;
  // The roster does not scroll before its first lesson, which may point at a hero below the others.
  scroll.vertical = vertical || !horizontal;
  scroll.scrollToOffset({ x: beyond('x', 'width') - offset.x, y: offset.y - beyond('y', 'height') });
  scroll.vertical = vertical;
}

/** The lower left and the upper right corner of a node on the screen. */
function boundsOf(node: Node): { from: Point; to: Point } {
  const { x, y, width, height } = node.rect;
  return { from: toScreen(node, x, y), to: toScreen(node, x + width, y + height) };
}
