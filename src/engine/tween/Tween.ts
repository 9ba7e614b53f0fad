import { Component } from '../core/Component.ts';
import type { Point } from '../core/geometry.ts';
import { Node } from '../core/Node.ts';
import { reportError } from '../core/report.ts';
import { type Easing, type EasingName, easings } from './easings.ts';

/** The properties of T that hold numbers. */
type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

interface StepOptions {
  easing?: EasingName | Easing;
  /** Called after each change, with the share of the way. */
  onUpdate?: (progress: number) => void;
}

/** One link of the chain: takes the seconds it may use and answers those it left, or -1 while it goes on. */
interface Step {
  begin(): void;
  advance(seconds: number): number;
}

const NONE: readonly Tween<object>[] = [];

/**
 * A chain of changes to one thing, played in game time: `tween(node).to(0.2, { scale: 1 }, 'backOut').call(done).start()`.
 * Each step begins from the values that it finds. A tween of a node or component waits while the node is not active
 * and ends when it is destroyed.
 */
export class Tween<T extends object> {
  private readonly steps: Step[] = [];
  private at = 0;
  private round = 0;
  private rounds = 1;
  private stopped = false;
  private begunAnew = false;
  /** @internal */
  paused = false;

  /** What it lives and dies with, if its target belongs to the scene. */
  private readonly owner: Node | Component | null;
  /** Chains that `parallel` plays. */
  private branches: readonly Tween<object>[] = NONE;

  constructor(readonly target: T) {
    this.owner = target instanceof Node || target instanceof Component ? target : null;
  }

  /** Moves properties to these values. */
  to(duration: number, values: Numbers<T>, options?: EasingName | Easing | StepOptions): this {
    return this.move(duration, values, false, options);
  }

  /** Moves properties by these amounts. */
  by(duration: number, values: Numbers<T>, options?: EasingName | Easing | StepOptions): this {
    return this.move(duration, values, true, options);
  }

  /** Moves a node or point along a curve with two control points. */
  along(
    duration: number,
    control1: Point,
    control2: Point,
    end: Point,
    options?: EasingName | Easing | StepOptions,
  ): this {
    const target = this.target as unknown as Point;
    let start: Point;
    return this.add(
      new Span(
        duration,
        options,
        (k) => {
          const r = 1 - k;
          const mix = (axis: 'x' | 'y') =>
            r * r * r * start[axis] +
            3 * r * r * k * control1[axis] +
            3 * r * k * k * control2[axis] +
            k * k * k * end[axis];
          target.x = mix('x');
          target.y = mix('y');
        },
        () => {
          start = { x: target.x, y: target.y };
        },
      ),
    );
  }

  /** Sets properties at once. */
  set(values: Partial<T>): this {
    return this.call(() => Object.assign(this.target, values));
  }

  delay(seconds: number): this {
    return this.add(new Span(seconds, undefined, () => {}));
  }

  call(callback: () => void): this {
    return this.add({
      begin() {},
      advance(seconds) {
        callback();
        return seconds;
      },
    });
  }

  /** Plays other chains side by side and goes on when the longest has ended. */
  parallel(...tweens: Tween<object>[]): this {
    let running: Tween<object>[] = [];
    this.branches = [...this.branches, ...tweens];
    return this.add({
      begin() {
        running = tweens;
        for (const tween of tweens) tween.rewind();
      },
      advance(seconds) {
        const left = running.map((tween) => tween.advance(seconds));
        running = running.filter((_, i) => left[i] < 0);
        return running.length > 0 ? -1 : Math.min(seconds, ...left);
      },
    });
  }

  /** Plays the whole chain this many times. */
  repeat(times: number): this {
    this.rounds = times;
    return this;
  }

  repeatForever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  start(): this {
    this.rewind();
    tweens.add(this);
    return this;
  }

  stop(): void {
    this.stopped = true;
  }

  get isStopped(): boolean {
    return this.stopped;
  }

  /** @internal */
  rewind(): void {
    this.at = 0;
    this.round = 0;
    this.begunAnew = true;
    this.stopped = this.steps.length === 0;
    this.steps[0]?.begin();
  }

  /** @internal Plays on; answers the seconds that were left at the end, -1 while it goes on. */
  advance(seconds: number): number {
    if (this.owner?.isDoomed) this.stopped = true;
    if (!this.stopped && this.waits) return -1;
    let left = seconds;
    let leftAtStart = seconds;
    this.begunAnew = false;
    while (!this.stopped) {
      left = this.steps[this.at].advance(left);
      if (left < 0 || this.begunAnew) return -1; // its own callback may have started the chain again
      this.at++;
      if (this.at < this.steps.length) {
        this.steps[this.at].begin();
        continue;
      }
      if (++this.round >= this.rounds) break;
      this.at = 0;
      this.steps[0].begin();
      // A round that took no time waits for the next step, else a chain of calls would never leave this loop.
      if (left === leftAtStart) return -1;
      leftAtStart = left;
    }
    this.stopped = true;
    return left;
  }

  /** @internal Calls `act` with this chain and those that it plays, as far as they are the target's. */
  each(target: object, act: (tween: Tween<object>) => void): void {
    if (this.target === target) act(this);
    for (const branch of this.branches) branch.each(target, act);
  }

  private get waits(): boolean {
    const { owner } = this;
    return this.paused || (owner !== null && !(owner instanceof Node ? owner : owner.node).activeInHierarchy);
  }

  private move(
    duration: number,
    values: Numbers<T>,
    relative: boolean,
    options?: EasingName | Easing | StepOptions,
  ): this {
    const target = this.target as Record<string, number>;
    const names = Object.keys(values);
    const wanted = Object.values(values) as number[];
    const from: number[] = [];
    const way: number[] = [];
    const begin = () => {
      for (let i = 0; i < names.length; i++) {
        from[i] = target[names[i]];
        way[i] = relative ? wanted[i] : wanted[i] - from[i];
      }
    };
    const apply = (share: number) => {
      for (let i = 0; i < names.length; i++) target[names[i]] = from[i] + way[i] * share;
    };
    return this.add(new Span(duration, options, apply, begin));
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }
}

/** A step that takes time. */
class Span implements Step {
  private passed = 0;
  private readonly ease: Easing;
  private readonly onUpdate?: (progress: number) => void;

  constructor(
    private readonly duration: number,
    options: EasingName | Easing | StepOptions | undefined,
    private readonly apply: (share: number) => void,
    private readonly prepare?: () => void,
  ) {
    const given = typeof options === 'object' ? options : { easing: options };
    const easing = given.easing ?? 'linear';
    this.ease = typeof easing === 'function' ? easing : easings[easing];
    this.onUpdate = given.onUpdate;
  }

  begin(): void {
    this.passed = 0;
    this.prepare?.();
  }

  advance(seconds: number): number {
    this.passed += seconds;
    const left = this.passed - this.duration;
    const share = left >= -1e-9 ? 1 : this.ease(this.passed / this.duration);
    this.apply(share);
    this.onUpdate?.(share);
    return left >= -1e-9 ? Math.max(left, 0) : -1;
  }
}

class Tweens {
  private list: Tween<object>[] = [];

  add(tween: Tween<object>): void {
    if (!this.list.includes(tween)) this.list.push(tween);
  }

  step(seconds: number): void {
    const { list } = this;
    let ended = false;
    for (let i = 0, count = list.length; i < count; i++) {
      const tween = list[i];
      if (!tween.isStopped) {
        try {
          tween.advance(seconds);
        } catch (error) {
          tween.stop();
          reportError(error);
        }
      }
      if (tween.isStopped) ended = true;
    }
    if (ended) this.list = this.list.filter((tween) => !tween.isStopped);
  }

  each(target: object, act: (tween: Tween<object>) => void): void {
    for (const tween of this.list) tween.each(target, act);
  }

  clear(): void {
    this.list = [];
  }
}

/** @internal All running tweens, in the order in which they were started. */
export const tweens = new Tweens();

/** Begins a chain for a node, a component or any object with numbers. */
export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

/** Stops every tween of this very target; the values stay where they are. */
export function stopTweens(target: object): void {
  tweens.each(target, (running) => running.stop());
}

/** Holds every tween of this very target where it is. */
export function pauseTweens(target: object): void {
  tweens.each(target, (running) => {
    running.paused = true;
  });
}

/** Lets the tweens go on that `pauseTweens` holds. */
export function resumeTweens(target: object): void {
  tweens.each(target, (running) => {
    running.paused = false;
  });
}
