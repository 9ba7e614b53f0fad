import { Component, type Node, type Point, radians, type Sprite } from '../../engine/index.ts';

/** The share of the way to its place that an arrow covers per second. */
const GLIDE_RATE = 14;
/** The longer side of the target's picture. */
const PICTURE_SIZE = 46;

/** An arrow at the edge of the screen. It turns toward its target and bobs in that direction. */
export class UIFlag extends Component {
  rotateTarget: Node[] = [];
  tweenTarget!: Node;
  amplitude = 15;
  speed = 8;
  /** Where the arrow shows what it leads to. Others have an icon of their own. */
  picture: Sprite | null = null;

  private direction = 0;
  private time = 0;
  private place: Point | null = null;

  /** A new arrow appears at its place; one that shows glides there, so that it does not jump around a button. */
  moveTo(place: Point): void {
    if (!this.place) this.node.position = place;
    this.place = place;
  }

  /** In degrees; `offset` makes up for the way the arrow is drawn. */
  updateRotate(direction: number, offset: number): void {
    this.direction = direction;
    for (const node of this.rotateTarget) node.angle = direction + offset;
  }

  showTarget(frame: string): void {
    if (!this.picture) return;
    this.picture.frame = frame;
    const { node } = this.picture;
    node.setAnchor(0.5, 0.5);
    node.scale = PICTURE_SIZE / Math.max(node.width, node.height);
  }

  protected override onDisable(): void {
    this.place = null;
  }

  protected override update(seconds: number): void {
    const { node, place } = this;
    const share = Math.min(1, GLIDE_RATE * seconds);
    if (place) node.setPosition(node.x + (place.x - node.x) * share, node.y + (place.y - node.y) * share);
    this.time += seconds;
    const angle = radians(this.tweenTarget.angle + this.direction);
    const swing = this.amplitude * Math.sin(this.time * this.speed);
    this.tweenTarget.setPosition(Math.cos(angle) * swing, Math.sin(angle) * swing);
  }
}
