import { distance } from '../../battle/fighters/geometry.ts';
import { Component, type Point, type Sprite, stopTweens, tween } from '../../engine/index.ts';
import type { CptWorkshop } from './CptWorkshop.ts';
import type { Coins } from './glooCoin.ts';

export const CourierState = { Idle: 0, Walking: 1 } as const;
type CourierState = (typeof CourierState)[keyof typeof CourierState];

/** Units a second. */
const SPEED = 60;
const STEP_SECONDS = 0.3;

/** A courier, who carries one product to the box. Couriers are pooled; an idle one is hidden. */
export class CptPostman extends Component {
  body!: Sprite;
  /** The product that it carries. */
  post!: Sprite;
  walkPictures: readonly string[] = [];

  declare workshop: CptWorkshop;
  /** What its load is worth. */
  price: Coins = [0, 0];
  state: CourierState = CourierState.Idle;
  private timer = 0;

  startMove(points: readonly Point[]): void {
    const { node } = this;
    this.state = CourierState.Walking;
    node.active = true;
    const walk = tween(node);
    for (const [index, point] of points.entries()) {
      const from = points[index - 1] ?? node.position;
      walk.call(() => this.face(point)).to(distance(from, point) / SPEED, point);
    }
    walk.call(() => this.arrive()).start();
  }

  /** Returns to the pool; a load that is still on its way is lost. */
  rest(): void {
    stopTweens(this.node);
    this.state = CourierState.Idle;
    this.node.active = false;
  }

  protected override update(seconds: number): void {
    this.timer += seconds;
    this.body.frame = this.walkPictures[Math.floor(this.timer / STEP_SECONDS) % this.walkPictures.length];
    this.node.zIndex = -this.node.y;
  }

  private face({ x }: Point): void {
    this.body.node.scaleX = x < this.node.x ? -1 : 1;
  }

  private arrive(): void {
    this.workshop.deliver(this.price, this.node.x);
    this.rest();
  }
}
