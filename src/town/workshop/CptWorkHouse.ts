import {
  Component,
  instantiate,
  type Node,
  NodeEvent,
  type Point,
  type Prefab,
  stopTweens,
  tween,
} from '../../engine/index.ts';
import { floorHeight } from './rules.ts';

/** How far the back wall stands before the end of the floor, and how much of it can be scrolled into view. */
const WALL = { inset: 90, shown: 370 };
/** Units a second. */
export const BELT_SPEED = 120;

/** The hall of one workshop, which is scrolled: its floor grows with the lines, and the back wall moves with it. */
export class CptWorkHouse extends Component {
  /** The parents of the places and locks, and of the couriers. */
  workplace!: Node;
  poster!: Node;
  /** What shows that a line is open, and the couriers' trail from each place. */
  lines!: Node[];
  trails!: Node[];
  wall!: Node;
  /** The coins on the belt are copies of this one. */
  coin!: Node;
  chest!: Node;
  openEffect!: Prefab;

  protected override onLoad(): void {
    this.node.parent?.on(NodeEvent.Resized, this.fitHeight, this);
  }

  protected override onDestroy(): void {
    this.node.parent?.events.clearTarget(this);
  }

  show(lineCount: number, placeCount: number): void {
    for (const [line, node] of this.lines.entries()) node.active = line < lineCount;
    for (const [place, node] of this.trails.entries()) node.active = place < placeCount;
    this.wall.y = floorHeight(lineCount) - WALL.inset;
    this.fitHeight();
  }

  /** A hall that is lower than the view would hang from its top. */
  private fitHeight(): void {
    this.node.height = Math.max(this.wall.y + WALL.shown, this.node.parent?.height ?? 0);
  }

  celebrate({ x, y }: Point): void {
    this.node.addChild(instantiate(this.openEffect)).setPosition(x, y + 40);
  }

  /** A coin drops on the belt and rides into the chest. */
  showDelivery(x: number): void {
    const coin = instantiate(this.coin);
    coin.parent = this.coin.parent;
    Object.assign(coin, { x, y: 50, active: true });
    tween(coin)
      .to(0.35, { y: 0 }, 'bounceOut')
      .to(Math.abs(x) / BELT_SPEED, { x: 0 })
      .call(() => {
        coin.destroy();
        stopTweens(this.chest);
        tween(this.chest).to(0.07, { scaleX: 1.08, scaleY: 0.92 }).to(0.2, { scale: 1 }, 'backOut').start();
      })
      .start();
  }
}
