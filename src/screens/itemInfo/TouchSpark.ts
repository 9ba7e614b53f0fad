import { Component, type Node, radians, stopTweens, tween } from '../../engine/index.ts';

const SECONDS = 0.35;
const REACH = 54;

/** The spark effect at the position of each touch. */
export class TouchSpark extends Component {
  /** It widens and fades; the other children are the drops. */
  ring!: Node;

  protected override onLoad(): void {
    this.stop();
  }

  stop(): void {
    for (const child of this.node.children) {
      stopTweens(child);
      child.opacity = 0;
    }
  }

  startRun(): void {
    const { ring } = this;
    ring.scale = 0.2;
    ring.opacity = 220;
    tween(ring).to(SECONDS, { scale: 1, opacity: 0 }, 'cubicOut').start();
    const drops = this.node.children.filter((child) => child !== ring);
    for (const [index, drop] of drops.entries()) {
      const direction = radians((360 * (index + 0.25)) / drops.length);
      drop.setPosition(0, 0);
      drop.scale = 1;
      drop.opacity = 255;
      const [x, y] = [Math.cos(direction) * REACH, Math.sin(direction) * REACH];
      tween(drop).to(SECONDS, { x, y, scale: 0.2 }, 'cubicOut').set({ opacity: 0 }).start();
    }
  }
}
