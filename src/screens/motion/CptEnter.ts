import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, tween } from '../../engine/index.ts';

/** The start offset in screen sizes. Every other direction starts at the left. */
const OUTSIDE: Readonly<Partial<Record<GD.Dir, readonly [x: number, y: number]>>> = {
  [GD.Dir.Up]: [0, 1],
  [GD.Dir.Right]: [1, 0],
  [GD.Dir.Down]: [0, -1],
};

/** Slides its node in from beyond an edge of the screen. */
export class CptEnter extends Component {
  m_iDir: GD.Dir = GD.Dir.Up;
  /** The delay and the duration, in seconds. */
  m_iDelay = 1;
  m_iTime = 0.5;

  protected override start(): void {
    const { node } = this;
    const { x, y } = node;
    const { width, height } = CCTools.getVisibleSize();
    const [across, up] = OUTSIDE[this.m_iDir] ?? [-1, 0];
    node.setPosition(x + across * width, y + up * height);
    tween(node).delay(this.m_iDelay).to(this.m_iTime, { x, y }).start();
  }
}
