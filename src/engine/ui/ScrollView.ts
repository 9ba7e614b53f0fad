import { engine } from '../core/Engine.ts';
import type { Point, Rect } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { NodeEvent } from '../core/Transform.ts';
import { input } from '../input/Input.ts';
import type { Touch, TouchFollower } from '../input/Touch.ts';
import { fromScreen } from '../render/onScreen.ts';
import { type Tween, tween } from '../tween/Tween.ts';
import { Arranger, arrangeNow, Turn } from './arrangement.ts';
import { glide } from './glide.ts';

/** A finger that has moved this far scrolls; until then it may still press a button in the list. */
const DRAG_DISTANCE = 12;

/** How much of a pull the content follows beyond its end. */
const PULL = 0.4;

/** The speed at which a list is let go is that of its last milliseconds. */
const RECENT = 80;

const WHEEL_SECONDS = 0.12;

const clamp = (value: number, [min, max]: Span): number => Math.min(Math.max(min, value), max);
type Span = readonly [min: number, max: number];

/**
 * Moves its content inside its node, or inside `view`, whose rectangle is what is seen of it. The content is a child of
 * that node. Whenever it has moved, `NodeEvent.Scrolling` is emitted on the scroll view's own node.
 *
 * Places of the content are counted from its upper left corner: to the right, and downward.
 */
export class ScrollView extends Arranger implements TouchFollower {
  /** An axis that is switched off keeps its place, whoever wants to scroll. */
  horizontal = false;
  vertical = true;

  readonly turn = Turn.Scrolling;

  private inside: Node | null = null;
  private around: Node | null = null;
  /** The view when the content was last arranged in it. */
  private before: Rect | null = null;
  private motion: Tween<object> | null = null;
  private goal: Point | null = null;
  private finger: Touch | null = null;
  private dragging = false;
  private grip: Point = { x: 0, y: 0 };
  private trail: (Point & { time: number })[] = [];

  /** What is scrolled; another one may take its place at any time. */
  get content(): Node | null {
    return this.inside;
  }

  set content(node: Node | null) {
    this.attend(false);
    this.halt();
    this.inside = node;
    this.before = null;
    if (this.isRunning) this.attend(true);
    this.change();
  }

  /** The node through whose rectangle the content is seen. */
  get view(): Node {
    return this.around ?? this.node;
  }

  set view(node: Node) {
    this.attend(false);
    this.around = node;
    this.before = null;
    if (this.isRunning) this.attend(true);
    this.change();
  }

  /**
   * Where the content's upper left corner lies, from that of the view. After scrolling to the right x is below 0, after
   * scrolling down y is above 0.
   */
  get offset(): Point {
    const { x, y } = this.place;
    return { x: 0 - x, y };
  }

  /** How much further the content reaches than the view: to the right, and downward. */
  get range(): Point {
    const { width, height } = this.view;
    const content = this.inside;
    return {
      x: content ? Math.max(0, content.width * Math.abs(content.scaleX) - width) : 0,
      y: content ? Math.max(0, content.height * Math.abs(content.scaleY) - height) : 0,
    };
  }

  /** Scrolls until this place of the content is the upper left corner of what is seen, as far as there is content. */
  scrollToOffset(place: Point, seconds = 0): void {
    arrangeNow();
    this.halt();
    const from = this.place;
    const to = this.inLimits(place);
    if (seconds <= 0) this.show(to);
    this.play(seconds, to, (time) => {
      const left = (1 - time / seconds) ** 2;
      return { x: to.x + (from.x - to.x) * left, y: to.y + (from.y - to.y) * left };
    });
  }

  /** Scrolls to a share of the way: x from 0 at the left to 1, y from 0 at the BOTTOM to 1 at the top. */
  scrollToPercent({ x, y }: Partial<Point>, seconds = 0): void {
    arrangeNow();
    const { range, place } = this;
    const left = x === undefined ? place.x : x * range.x;
    const top = y === undefined ? place.y : (1 - y) * range.y;
    this.scrollToOffset({ x: left, y: top }, seconds);
  }

  scrollToTop(seconds = 0): void {
    this.scrollToPercent({ y: 1 }, seconds);
  }

  protected override onEnable(): void {
    input().follow(this.node, this);
    this.attend(true);
    super.onEnable();
  }

  protected override onDisable(): void {
    input().follow(this.node, null);
    this.attend(false);
    this.finger = null;
    this.dragging = false;
    this.halt();
  }

  /** Keeps the view full of content when one of them has changed its size; happens by itself. */
  arrange(): void {
    this.stayAtEdge();
    if (this.dragging) return;
    const { place, goal, limits } = this;
    // A glide may run over the end and come back, but content that has become shorter would stay out of sight.
    const isBeyond = ({ x, y }: Point) => x > limits.x[1] + 1 || y > limits.y[1] + 1;
    if (goal && !isBeyond(goal) && !isBeyond(place)) return;
    this.halt();
    this.show(this.inLimits(place));
  }

  /** The content goes along with the edge of the view from which it grows, as when the player turns his phone. */
  private stayAtEdge(): void {
    const { inside, before, place, view } = this;
    const { rect } = view;
    this.before = rect;
    if (!inside || !before) return;
    const right = rect.x - before.x + inside.anchorX * (rect.width - before.width);
    const up = rect.y - before.y + inside.anchorY * (rect.height - before.height);
    this.show({ x: place.x - right, y: place.y + up });
  }

  /** @internal */
  touchStarted(touch: Touch): void {
    if (this.finger) return;
    const { place, goal } = this;
    this.halt();
    this.finger = touch;
    // A finger on a list that still runs stops it and presses nothing.
    if (goal && Math.hypot(goal.x - place.x, goal.y - place.y) > DRAG_DISTANCE) this.grab(touch);
  }

  /** @internal */
  touchMoved(touch: Touch): void {
    if (touch !== this.finger) return;
    if (this.dragging) this.drag(touch);
    else if (this.isDraggedBy(touch)) this.grab(touch);
  }

  /** @internal */
  touchEnded(touch: Touch): void {
    if (touch !== this.finger) return;
    this.finger = null;
    this.dragging = false;
    const { place, limits } = this;
    const speed = this.speedAt(touch.time);
    const x = glide(place.x, speed.x, ...limits.x);
    const y = glide(place.y, speed.y, ...limits.y);
    const seconds = Math.max(x.seconds, y.seconds);
    this.play(seconds, { x: x.at(seconds), y: y.at(seconds) }, (time) => ({ x: x.at(time), y: y.at(time) }));
  }

  /** Scrolls on by so much, as a wheel does; false at the end of the content. */
  wheelTurned(right: number, up: number): boolean {
    const from = this.goal ?? this.place;
    const [top, bottom] = this.limits.y;
    const across = top === bottom ? right - up : right; // most wheels turn in one direction only
    const goal = this.inLimits({ x: from.x + across, y: from.y - up });
    if (goal.x === from.x && goal.y === from.y) return false;
    // A glide would never end while the game's clock stands still.
    this.scrollToOffset(goal, engine.timeScale > 0 ? WHEEL_SECONDS : 0);
    return true;
  }

  /** The place of the content in the upper left corner of the view. */
  private get place(): Point {
    const content = this.inside;
    if (!content) return { x: 0, y: 0 };
    const { rect } = this.view;
    const left = content.x - content.anchorX * content.width * Math.abs(content.scaleX);
    const top = content.y + (1 - content.anchorY) * content.height * Math.abs(content.scaleY);
    return { x: rect.x - left, y: top - rect.y - rect.height };
  }

  /** The places between which it scrolls. */
  private get limits(): { x: Span; y: Span } {
    const { place, range } = this;
    return {
      x: this.horizontal ? [0, range.x] : [place.x, place.x],
      y: this.vertical ? [0, range.y] : [place.y, place.y],
    };
  }

  private inLimits({ x, y }: Point): Point {
    const { limits } = this;
    return { x: clamp(x, limits.x), y: clamp(y, limits.y) };
  }

  private show({ x, y }: Point): void {
    const { place, inside } = this;
    if (!inside?.isValid || (x === place.x && y === place.y)) return;
    inside.setPosition(inside.x + place.x - x, inside.y + y - place.y);
    this.node.emit(NodeEvent.Scrolling, this);
  }

  private play(seconds: number, goal: Point, placeAt: (time: number) => Point): void {
    if (seconds <= 0) return;
    this.goal = goal;
    this.motion = tween<object>(this)
      .to(seconds, {}, { onUpdate: (share) => this.show(placeAt(share * seconds)) })
      .call(() => {
        this.goal = null;
        this.change();
      })
      .start();
  }

  private halt(): void {
    this.motion?.stop();
    this.goal = null;
  }

  private attend(on: boolean): void {
    for (const node of new Set([this.node, this.around, this.inside])) {
      if (on) node?.on(NodeEvent.Resized, this.change, this);
      else node?.off(NodeEvent.Resized, this.change, this);
    }
  }

  private isDraggedBy(touch: Touch): boolean {
    const { x, y } = this.limits;
    const across = Math.abs(touch.x - touch.startX);
    const along = Math.abs(touch.y - touch.startY);
    const sideways = x[0] < x[1];
    const upright = y[0] < y[1];
    if (sideways && upright) return Math.hypot(across, along) > DRAG_DISTANCE;
    return sideways ? across > DRAG_DISTANCE && across > along : upright && along > DRAG_DISTANCE && along > across;
  }

  private grab(touch: Touch): void {
    this.dragging = true;
    this.grip = fromScreen(this.view, touch.startX, touch.startY);
    this.trail = [{ time: touch.startTime, ...this.place }];
    touch.takeOver(this);
    this.drag(touch);
  }

  private drag(touch: Touch): void {
    const { place, limits, grip } = this;
    const point = touch.pointIn(this.view);
    const follow = (at: number, way: number, [min, max]: Span) => at + way * (at < min || at > max ? PULL : 1);
    this.show({
      x: this.horizontal ? follow(place.x, grip.x - point.x, limits.x) : place.x,
      y: this.vertical ? follow(place.y, point.y - grip.y, limits.y) : place.y,
    });
    this.grip = point;
    const { time } = touch;
    while (this.trail.length > 1 && time - this.trail[1].time > RECENT) this.trail.shift();
    this.trail.push({ time, ...this.place });
  }

  /** How fast it was dragged until now; a finger that rests before it lets go gives no speed. */
  private speedAt(now: number): Point {
    const [first] = this.trail;
    const last = this.trail.at(-1);
    this.trail = [];
    if (!first || !last || now === first.time || now - last.time > RECENT) return { x: 0, y: 0 };
    const seconds = (now - first.time) / 1000;
    return { x: (last.x - first.x) / seconds, y: (last.y - first.y) / seconds };
  }
}
