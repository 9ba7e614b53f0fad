import type { Component } from './Component.ts';
import { reportError } from './report.ts';

interface Schedule {
  owner: Component;
  callback: () => void;
  interval: number;
  left: number;
  /** Seconds until the next call. */
  wait: number;
  live: boolean;
}

/** The timed calls of all components, in the order in which they were made. */
class Schedules {
  private list: Schedule[] = [];
  /** How many there were when the step began; later ones wait for the next. */
  private due = 0;

  beginStep(): void {
    this.due = this.list.length;
  }

  add(owner: Component, callback: () => void, interval: number, times: number, delay: number): void {
    if (owner.isValid) this.list.push({ owner, callback, interval, left: times, wait: delay, live: true });
  }

  /** Ends one schedule of the owner, or all. */
  remove(owner: Component, callback?: () => void): void {
    for (const entry of this.list) {
      if (entry.owner === owner && (!callback || entry.callback === callback)) entry.live = false;
    }
  }

  step(seconds: number): void {
    const { list, due } = this;
    let ended = false;
    for (let i = 0; i < due; i++) {
      const entry = list[i];
      if (entry.live && entry.owner.isRunning) {
        entry.wait -= seconds;
        if (entry.wait <= 1e-9 && !entry.owner.isDoomed) {
          // What is too late is kept, so that a one-second tick stays true, but never saved up for a burst.
          entry.wait = Math.max(entry.wait + entry.interval, 0);
          if (--entry.left <= 0) entry.live = false;
          try {
            entry.callback.call(entry.owner);
          } catch (error) {
            reportError(error);
          }
        }
      }
      if (!entry.live) ended = true;
    }
    if (ended) this.list = this.list.filter((entry) => entry.live);
  }

  clear(): void {
    this.list = [];
    this.due = 0;
  }
}

/** The timed calls of the running game; components make them with `schedule` and `scheduleOnce`. */
export const schedules = new Schedules();
