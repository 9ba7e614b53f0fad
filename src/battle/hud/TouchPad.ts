import {
  Component,
  degrees,
  input,
  KeyPhase,
  type Node,
  type Point,
  type Touch,
  TouchPhase,
} from '../../engine/index.ts';

/**
 * A joystick that appears under the finger, anywhere on its node, and the keys that do the same. A subclass
 * receives the directions, in degrees: 0 to the right, 90 up.
 */
export class TouchPad extends Component {
  /** Shown while it is touched. */
  virtualPad!: Node;
  /** The knob, a child of the pad. */
  ctrlNode!: Node;
  /** How far the knob may leave the middle of the pad. */
  radius = 50;

  /** Where the finger that steers went down. */
  startPos: Point | null = null;

  keyLefts = ['KeyA', 'ArrowLeft'];
  keyRights = ['KeyD', 'ArrowRight'];
  keyUps = ['KeyW', 'ArrowUp'];
  keyDowns = ['KeyS', 'ArrowDown'];
  keyLeft = false;
  keyRight = false;
  keyUp = false;
  keyDown = false;

  private readonly held = new Set<string>();
  private finger: Touch | null = null;

  /** The keys give this angle, or -1 for none. */
  protected keyAngleChanged(_angle: number): void {}
  protected touchStart(): void {}
  protected touchMove(_angle: number, _offset: Point): void {}
  protected touchEnd(): void {}

  protected override start(): void {
    this.virtualPad.active = false;
    this.node.on(TouchPhase.Start, this.onTouchStart, this);
    this.node.on(TouchPhase.Move, this.onTouchMove, this);
    this.node.on(TouchPhase.End, this.onTouchEnd, this);
    this.node.on(TouchPhase.Cancel, this.onTouchEnd, this);
    input().events.on(KeyPhase.Down, this.onKeyDown, this);
    input().events.on(KeyPhase.Up, this.onKeyUp, this);
  }

  protected override onDestroy(): void {
    this.node.events.clearTarget(this);
    input().events.clearTarget(this);
  }

  /** Releases the pad. Fingers other than the steering one are ignored. */
  protected onTouchEnd(touch?: Touch): void {
    if (touch && touch !== this.finger) return;
    this.finger = null;
    this.startPos = null;
    this.virtualPad.active = false;
    this.touchEnd();
  }

  protected get hasKeys(): boolean {
    return this.held.size > 0;
  }

  /** Has the keys count again that were held while something else stopped the movement. */
  protected repeatKeys(): void {
    if (this.hasKeys) this.readKeys();
  }

  private onTouchStart(touch: Touch): void {
    if (this.finger) return;
    this.finger = touch;
    this.startPos = touch.pointIn(this.node);
    this.virtualPad.position = this.startPos;
    this.virtualPad.active = true;
    this.ctrlNode.setPosition(0, 0);
    this.touchStart();
  }

  private onTouchMove(touch: Touch): void {
    if (!this.startPos || touch !== this.finger) return;
    const { x, y } = touch.pointIn(this.node);
    const offset = { x: x - this.startPos.x, y: y - this.startPos.y };
    const length = Math.hypot(offset.x, offset.y);
    if (length === 0) return;
    const reach = Math.min(1, this.radius / length);
    this.ctrlNode.setPosition(offset.x * reach, offset.y * reach);
    this.touchMove((degrees(Math.atan2(offset.y, offset.x)) + 360) % 360, offset);
  }

  private onKeyDown(code: string): void {
    this.held.add(code);
    this.readKeys();
  }

  private onKeyUp(code: string): void {
    this.held.delete(code);
    this.readKeys();
  }

  // A direction has two keys, and lasts until both are released.
  private readKeys(): void {
    const isHeld = (code: string) => this.held.has(code);
    this.keyLeft = this.keyLefts.some(isHeld);
    this.keyRight = this.keyRights.some(isHeld);
    this.keyUp = this.keyUps.some(isHeld);
    this.keyDown = this.keyDowns.some(isHeld);
    const across = Number(this.keyRight) - Number(this.keyLeft);
    const upward = Number(this.keyUp) - Number(this.keyDown);
    this.keyAngleChanged(across || upward ? (degrees(Math.atan2(upward, across)) + 360) % 360 : -1);
  }
}
