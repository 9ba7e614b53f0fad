import type { Emitter } from '../core/Emitter.ts';
import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { fromScreen, isOver } from '../render/onScreen.ts';

/** Events of a touch. Each handler gets the `Touch`. */
export const TouchPhase = {
  Start: 'touch-start',
  Move: 'touch-move',
  /** Lifted over the node on which it started. */
  End: 'touch-end',
  /** Lifted elsewhere, or taken away: by a list that is dragged, by the system, or with its node. */
  Cancel: 'touch-cancel',
} as const;
export type TouchPhase = (typeof TouchPhase)[keyof typeof TouchPhase];

/** Follows the touches of everything below its node and may take one over, as a list does when it is dragged. */
export interface TouchFollower {
  /** A touch started at or below the node; nothing has answered it yet. */
  touchStarted(touch: Touch): void;
  touchMoved(touch: Touch): void;
  /** It was lifted, cancelled or taken over by another follower. */
  touchEnded(touch: Touch): void;
  /** The wheel was turned over the node; false leaves it to the next follower above. */
  wheelTurned(x: number, y: number): boolean;
}

/** Keeps a touch from the nodes above; a handler for whatever covers something. */
export const stopTouch = (touch: Touch): void => touch.stop();

/** Whether a node still answers; one that is destroyed, by itself or with a node above, gets no more events. */
const answers = (node: Node): boolean => node.activeInHierarchy && !node.isDoomed;

/** A finger that trembles, or a button that shrinks under it, still makes a tap. */
const TREMBLE = 10;

/**
 * A finger, or the pressed mouse, from start to end. It belongs to the front-most node at its start that listens to
 * touches; the nodes above that one get it too, until one calls `stop`. Each start is followed by an end or a cancel.
 */
export class Touch {
  /** Where it is, in units from the lower left corner of the screen. */
  x: number;
  y: number;
  /** When it was there, in milliseconds. */
  time: number;

  /** The front-most node at its start that takes touches. */
  target: Node | null = null;
  /** Whether that node has ignored it, because it was meant for what lay there before. */
  isStray = false;
  /** Whether it presses a control, such as a button. */
  isPress = false;
  /** Whether a button has done something at its end. */
  hasClicked = false;

  private path: readonly Node[] = [];
  private followers: readonly TouchFollower[] = [];
  private owner: TouchFollower | null = null;
  private stopped = false;

  constructor(
    readonly id: number,
    readonly startX: number,
    readonly startY: number,
    readonly startTime: number,
  ) {
    this.x = startX;
    this.y = startY;
    this.time = startTime;
  }

  /** Whether a follower has taken it over: a list was dragged, and nothing was tapped. */
  get isTakenOver(): boolean {
    return this.owner !== null;
  }

  /** Keeps this event from the nodes above. */
  stop(): void {
    this.stopped = true;
  }

  /** Where it is in a node's space. */
  pointIn(node: Node): Point {
    return fromScreen(node, this.x, this.y);
  }

  /** Gives the rest of the touch to one follower; for everybody else it is cancelled. */
  takeOver(follower: TouchFollower): void {
    if (this.owner) return;
    this.owner = follower;
    const { path, followers } = this;
    this.path = [];
    this.followers = [follower];
    for (const other of followers) if (other !== follower) other.touchEnded(this);
    this.tellEnd(path, false);
  }

  /** @internal Shows it to the node that it hit and those above, and to the followers among them. */
  begin(target: Node, followerOf: (node: Node) => TouchFollower | undefined, listens: (node: Node) => boolean): void {
    const nodes: Node[] = [];
    const followers: TouchFollower[] = [];
    for (let node: Node | null = target; node; node = node.parent) {
      // Events inside a list do not bubble above it.
      if (followers.length === 0 && listens(node)) nodes.push(node);
      const follower = followerOf(node);
      if (follower) followers.push(follower);
    }
    this.followers = followers;
    for (const follower of followers) {
      follower.touchStarted(this);
      if (this.owner) return;
    }
    this.stopped = false;
    for (const node of nodes) {
      if (this.stopped) break;
      if (node.isDoomed) continue;
      this.path = [...this.path, node];
      node.emit(TouchPhase.Start, this);
    }
  }

  /** @internal */
  move(x: number, y: number, time: number, watchers: Emitter): void {
    this.place(x, y, time);
    watchers.emit(TouchPhase.Move, this);
    for (const follower of this.followers) {
      follower.touchMoved(this);
      if (this.owner) break;
    }
    this.stopped = false;
    for (const node of this.path) {
      if (this.stopped) break;
      if (answers(node)) node.emit(TouchPhase.Move, this);
    }
  }

  /** @internal */
  end(x: number, y: number, time: number, lifted: boolean, watchers: Emitter): void {
    this.place(x, y, time);
    watchers.emit(lifted ? TouchPhase.End : TouchPhase.Cancel, this);
    const { path, followers } = this;
    this.path = [];
    this.followers = [];
    for (const follower of followers) follower.touchEnded(this);
    this.tellEnd(path, lifted && path.length > 0 && this.endsOn(path[0]));
    // A handler of its start or move may have ended it, and the nodes above must not hear of that phase after the end.
    this.stopped = true;
  }

  private place(x: number, y: number, time: number): void {
    this.x = x;
    this.y = y;
    this.time = time;
  }

  private endsOn(node: Node): boolean {
    if (!answers(node)) return false;
    const way = Math.hypot(this.x - this.startX, this.y - this.startY);
    return way < TREMBLE || isOver(node, this.x, this.y);
  }

  private tellEnd(path: readonly Node[], inside: boolean): void {
    this.stopped = false;
    for (const node of path) {
      if (node.isDoomed) continue;
      const ends = inside && !this.stopped && node.activeInHierarchy;
      node.emit(ends ? TouchPhase.End : TouchPhase.Cancel, this);
    }
  }
}
