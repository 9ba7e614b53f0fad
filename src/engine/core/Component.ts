import { frame } from './frame.ts';
import type { Node } from './Node.ts';
import { reportError } from './report.ts';
import { schedules } from './schedules.ts';

/** Any component class, base classes included. */
export type ComponentClass<T extends Component = Component> = abstract new () => T;

/**
 * A piece of behaviour on a node. Callbacks, in this order:
 *
 * - `onLoad`: once, when the node is first active in the running scene; parents before their children.
 * - `onEnable`: after the `onLoad` of everything that became active with it, and again at each activation.
 * - `start`: once, at the beginning of the next step or touch, after whoever created the node has set it up.
 * - `update`, then `lateUpdate`: in every step of 1/60 s, with its seconds. A frame plays several steps or none.
 * - `onDisable`, `onDestroy`: when it stops being active, and at the end of the step in which it was destroyed.
 *
 * A callback may deactivate or destroy its own node. Event handlers go on working while the node is inactive.
 */
export abstract class Component {
  /** The node it belongs to; set before any callback and never changed. */
  readonly node!: Node;

  /** What an element of this component takes in a prefab; a `frame` or `font` may be given by its path. */
  declare readonly jsxProps: { [K in keyof this]?: K extends 'frame' | 'font' ? this[K] | string : this[K] };

  /** Names of the fields that the prefab set; copies of the node take them over. */
  readonly given: string[] = [];

  private switchedOn = true;
  private loaded = false;
  private running = false;
  private started = false;
  private destroyed = false;
  private gone = false;

  /** False from the moment it or its node is destroyed, although it lives until the step ends. */
  get isValid(): boolean {
    return !this.destroyed && this.node.isValid;
  }

  /** @internal Whether it goes when the step ends, by itself or with a node. */
  get isDoomed(): boolean {
    return this.destroyed || this.node.isDoomed;
  }

  /** Its own switch; it runs only while its node is active, too. */
  get enabled(): boolean {
    return this.switchedOn;
  }

  set enabled(value: boolean) {
    if (this.switchedOn === value) return;
    this.switchedOn = value;
    if (value && this.node?.activeInHierarchy && this.loaded) this.wake();
    else if (!value) this.sleep();
  }

  /** Whether it runs: enabled, on an active node, in the running scene. */
  get isRunning(): boolean {
    return this.running;
  }

  protected onLoad?(): void;
  protected onEnable?(): void;
  protected start?(): void;
  protected update?(seconds: number): void;
  protected lateUpdate?(seconds: number): void;
  protected onDisable?(): void;
  protected onDestroy?(): void;

  /** For base classes whose subclasses override `start` and `onDestroy` freely: these run around those two. */
  protected beforeStart?(): void;
  /** Unlike `onDestroy`, it also runs for a component that was never active. */
  protected afterDestroy?(): void;

  getComponent<T extends Component>(type: ComponentClass<T> | string): T | null {
    return this.node.getComponent(type);
  }

  /**
   * Calls `callback` every `interval` seconds of game time, at most once a step, first after `delay` seconds and
   * `times` times in all. It pauses while the component does not run and ends with it. Each call makes one more.
   */
  schedule(callback: () => void, interval = 0, times = Number.POSITIVE_INFINITY, delay = interval): void {
    schedules.add(this, callback, interval, times, delay);
  }

  /** Calls `callback` once, after `delay` seconds of game time, in the next step at the earliest. */
  scheduleOnce(callback: () => void, delay = 0): void {
    schedules.add(this, callback, 0, 1, delay);
  }

  unschedule(callback: () => void): void {
    schedules.remove(this, callback);
  }

  unscheduleAll(): void {
    schedules.remove(this);
  }

  /** Takes the component off its node when the step ends. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    frame.doomed.push(this);
  }

  /** @internal It has just been put on its node, with the fields that its prefab gives. */
  attached(): void {}

  /** @internal The steps of its life, driven by the node and the frame loop. */
  load(): void {
    if (this.loaded || this.destroyed) return;
    this.loaded = true;
    this.call(this.onLoad);
  }

  /** @internal */
  wake(): void {
    if (this.running || !this.switchedOn || this.destroyed) return;
    this.running = true;
    if (!this.started) frame.toStart.push(this);
    else this.join();
    this.call(this.onEnable);
  }

  /** @internal */
  sleep(): void {
    if (!this.running) return;
    this.running = false;
    if (this.started) this.leave();
    this.call(this.onDisable);
  }

  /** @internal */
  begin(): void {
    if (this.started || !this.running || this.destroyed) return;
    this.started = true;
    this.join();
    this.call(this.beforeStart);
    this.call(this.start);
  }

  /** @internal Completes the destruction. */
  finish(): void {
    if (this.gone) return;
    this.gone = true;
    this.destroyed = true;
    this.sleep();
    schedules.remove(this);
    if (this.loaded) this.call(this.onDestroy);
    this.call(this.afterDestroy);
    this.node.forget(this);
  }

  /** @internal */
  tick(seconds: number): void {
    this.call(this.update, seconds);
  }

  /** @internal */
  tickLate(seconds: number): void {
    this.call(this.lateUpdate, seconds);
  }

  private join(): void {
    if (this.update) frame.updates.add(this);
    if (this.lateUpdate) frame.lateUpdates.add(this);
  }

  private leave(): void {
    if (this.update) frame.updates.remove(this);
    if (this.lateUpdate) frame.lateUpdates.remove(this);
  }

  // One component that fails must not stop the frame for all others.
  private call(callback: ((seconds: number) => void) | undefined, seconds = 0): void {
    if (!callback) return;
    try {
      callback.call(this, seconds);
    } catch (error) {
      reportError(error);
    }
  }
}

/** Whether a node or component exists and has not been destroyed; for code that goes on after waiting. */
export function isValid<T extends { isValid: boolean }>(thing: T | null | undefined): thing is T {
  return thing?.isValid === true;
}
