import { Emitter } from '../core/Emitter.ts';
import { type Engine, engine, type System } from '../core/Engine.ts';
import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { Mask } from '../render/Mask.ts';
import { isOver } from '../render/onScreen.ts';
import { arrangeNow } from '../ui/arrangement.ts';
import { BlockInput } from './BlockInput.ts';
import { InputFallback } from './InputFallback.ts';
import { listenToPage } from './page.ts';
import { Touch, type TouchFollower, TouchPhase } from './Touch.ts';

/** Events of the keyboard, on `input().events`. Handlers get the place of the key, such as "KeyA" or "ArrowLeft". */
export const KeyPhase = { Down: 'key-down', Up: 'key-up' } as const;

/** Milliseconds that a player needs to see what has come up under his finger. */
const REACTION = 300;
/** The same where a mistake cannot be undone: longer than a double tap, shorter than tapping twice a second on purpose. */
const LONG_REACTION = 330;
/** The same for a finger that drums on without a look. It must not wait for ever. */
const LONGEST_REACTION = 1000;
/** Touches no farther from each other, in units, are at one place. */
const SAME_PLACE = 120;
/** One for each finger that plays. */
const REMEMBERED_TOUCHES = 4;

const PHASES = Object.values(TouchPhase);
const listens = (node: Node): boolean => PHASES.some((phase) => node.hasListener(phase));
const isBlocked = ({ target }: Touch): boolean => Boolean(target?.getComponent(BlockInput));

/** Whether a mask on the node or above it hides it at a place of the screen; a mask counts as the rectangle of its node. */
function isMaskedOut(node: Node, x: number, y: number): boolean {
  for (let masked: Node | null = node; masked; masked = masked.parent) {
    const mask = masked.getComponent(Mask);
    if (mask?.isRunning && isOver(masked, x, y) === mask.inverted) return true;
  }
  return false;
}

/**
 * Hands touches and keys to the game, inside the call that reports them, so that what a handler does counts as the
 * player's own act: opening a page, playing the first sound. The page reports to the methods below, and so do tests.
 * Places are units from the lower left corner of the screen, times milliseconds on any one clock.
 */
export class Input implements System {
  /** Every touch on the screen and every key, before and whatever the nodes do with it. */
  readonly events = new Emitter();

  private readonly touches = new Map<number, Touch>();
  /** What the player touched last, and when the game heard that he let go. */
  private readonly past: { touch: Touch; end: number }[] = [];
  /** When he last drummed: tapped on without a pause, also where that was ignored. */
  private drummed = 0;
  private readonly keys = new Set<string>();
  private readonly followers = new Map<Node, TouchFollower>();
  private readonly leavePage: () => void;

  constructor(private readonly game: Engine) {
    const { canvas } = game.platform;
    this.leavePage = canvas ? listenToPage(canvas, this, game) : () => {};
  }

  /** A finger or the mouse button goes down. */
  down(id: number, x: number, y: number, time = this.game.platform.now()): void {
    this.cancel(id);
    // A screen that has arrived since the last frame must have started and have its size, or the touch goes through it.
    this.game.startComponents();
    arrangeNow();
    const touch = new Touch(id, x, y, time);
    this.touches.set(id, touch);
    this.events.emit(TouchPhase.Start, touch);
    const target = this.find(x, y);
    touch.target = target;
    if (target) touch.begin(target, (node) => this.followers.get(node), listens);
  }

  move(id: number, x: number, y: number, time = this.game.platform.now()): void {
    const touch = this.touches.get(id);
    if (!touch || (x === touch.x && y === touch.y)) return;
    touch.move(x, y, time, this.events);
  }

  up(id: number, x: number, y: number, time = this.game.platform.now()): void {
    this.finish(id, x, y, time, true);
  }

  /** The system takes the touch away. */
  cancel(id: number): void {
    const touch = this.touches.get(id);
    if (touch) this.finish(id, touch.x, touch.y, touch.time, false);
  }

  /**
   * Whether a touch of a node at a place would be a stray: meant for something else, which has just given way to the
   * node. A dialog has opened or closed under the player's finger. `shownAt` is when the node appeared. Where `isFinal`,
   * so is any hasty touch.
   */
  wouldStray(node: Node, { x, y, startTime }: Point & { startTime?: number }, shownAt = 0, isFinal = false): boolean {
    if (isFinal && this.isHasty(node, startTime)) return true;
    const last = this.past.findLast(
      ({ touch }) => !isBlocked(touch) && Math.hypot(touch.x - x, touch.y - y) <= SAME_PLACE,
    );
    if (!last || this.since(Math.max(last.end, shownAt)) >= REACTION) return false;
    return last.touch.target !== node && this.isGone(last.touch);
  }

  /** Milliseconds since the player last let go of the screen. */
  get idle(): number {
    return this.since(this.drummed);
  }

  /** Turns the wheel by so many units, to the right and upward. */
  wheel(x: number, y: number, right: number, up: number): void {
    for (let node = this.find(x, y); node; node = node.parent) {
      if (this.followers.get(node)?.wheelTurned(right, up)) return;
    }
  }

  /** A key goes down; repeats of a held key are ignored. */
  keyDown(code: string): void {
    if (this.keys.has(code)) return;
    this.keys.add(code);
    this.events.emit(KeyPhase.Down, code);
  }

  keyUp(code: string): void {
    if (this.keys.delete(code)) this.events.emit(KeyPhase.Up, code);
  }

  /** Cancels every touch that is down; its later events are ignored. */
  cancelTouches(): void {
    for (const id of [...this.touches.keys()]) this.cancel(id);
  }

  /**
   * Takes all fingers off the controls that they press. Each tap does so before it acts: what another finger has chosen
   * may be sold, claimed or gone afterwards.
   */
  cancelPresses(): void {
    for (const [id, { isPress }] of [...this.touches]) if (isPress) this.cancel(id);
  }

  /** Releases every key and touch; their later events are ignored. */
  release(): void {
    this.cancelTouches();
    for (const code of [...this.keys]) this.keyUp(code);
  }

  /** Shows a follower all touches at and below a node, until it is called without one. */
  follow(node: Node, follower: TouchFollower | null): void {
    if (follower) this.followers.set(node, follower);
    else this.followers.delete(node);
  }

  /**
   * The front-most node at a place that takes touches, in the scene or in a part of it. An `InputFallback` counts as
   * lying behind all others.
   */
  find(x: number, y: number, part: Node = this.game.scene): Node | null {
    const front = this.findBelow(part, x, y, false);
    return front?.getComponent(InputFallback) ? (this.findBelow(part, x, y, true) ?? front) : front;
  }

  stop(): void {
    this.leavePage();
    this.touches.clear();
  }

  private finish(id: number, x: number, y: number, time: number, lifted: boolean): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    const end = this.game.platform.now();
    if (!touch.isStray || this.since(this.drummed) < REACTION) this.drummed = end;
    if (!touch.isStray) this.past.push({ touch, end });
    if (this.past.length > REMEMBERED_TOUCHES) this.past.shift();
    touch.end(x, y, time, lifted, this.events);
  }

  /**
   * Whether the player has not had time to see what his last touches have done: one has hit the node itself, or
   * something that is gone since, wherever on the screen.
   */
  private isHasty(node: Node, startTime?: number): boolean {
    const drums = this.since(this.drummed) < REACTION;
    return this.past.some(({ touch, end }) => {
      const isOwn = touch.target === node && touch.hasClicked;
      // Whoever drums on the node itself may keep his pace, also where each tap blocks the screen for a moment.
      const pause = drums && !isOwn && !isBlocked(touch) ? LONGEST_REACTION : LONG_REACTION;
      // A busy phone hears of touches late, and of some later than of others. Some browsers give all the same time.
      const heard = this.since(end);
      const isSeen = Math.min(heard, this.since(touch.time, startTime) || heard) >= pause;
      return !isSeen && (isOwn || this.isGone(touch));
    });
  }

  /** Whether what was touched is gone or covered. A list that was dragged is not. */
  private isGone({ target, startX, startY, isTakenOver }: Touch): boolean {
    return !isTakenOver && target !== this.find(startX, startY);
  }

  /** Milliseconds from then to now. The player may have set the clock back since. */
  private since(time: number, now = this.game.platform.now()): number {
    return Math.abs(now - time);
  }

  private findBelow(node: Node, x: number, y: number, skipsFallbacks: boolean): Node | null {
    const { children } = node;
    for (let i = children.length - 1; i >= 0; i--) {
      const child = children[i];
      if (!child.active || !child.isValid) continue;
      const found = this.findBelow(child, x, y, skipsFallbacks);
      if (found) return found;
    }
    const takesTouches = listens(node) || this.followers.has(node);
    if (!takesTouches || (skipsFallbacks && node.getComponent(InputFallback))) return null;
    return isOver(node, x, y) && !isMaskedOut(node, x, y) ? node : null;
  }
}

/** Touches and keys of the running game. */
export const input = (): Input => engine.system(Input);
