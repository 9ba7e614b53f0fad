import { JSTools } from '../../base/utils/JSTools.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { session } from './session.ts';

/** The game's ticks may add up to this multiple of the time that passed on the server. */
const MAX_SPEED = 2;

/** Milliseconds by which they may exceed it, since servers' clocks are set back or differ from each other. */
const SLACK = 60_000;

const clock = resetOnRestart({
  /** The server's time, carried forward by the game's ticks. */
  time: -1,
  /** All milliseconds that ticks have added in this run. */
  ticked: 0,
  /** The time of the last reply, and `ticked` when it arrived. */
  lastTime: -1,
  lastTicked: 0,
  /** Milliseconds by which the ticks of late exceed `MAX_SPEED`. Slower play brings it down to 0 again. */
  excess: 0,
});

/** The game's present time in milliseconds: the server's, or offline the device's. */
export const now = (): number => (session.offline ? engine.platform.now() : clock.time);

/** Marks the moment at which a request is sent, for `setTime`. */
export const tickMark = (): number => clock.ticked;

/** Carries the server's time forward between two replies. */
export function addSecTimeStamp(seconds: number): void {
  clock.ticked += seconds * 1000;
  if (clock.time > 0) clock.time += seconds * 1000;
}

export function overwriteTime(time: number): void {
  clock.time = time;
}

/**
 * Takes over the time of a reply and returns whether the game runs too fast. Only the ticks up to the sending of the
 * request count: the server answered after that, however long the reply took to arrive.
 */
export function setTime(time: number | null | undefined, sentAt: number): boolean {
  if (!time) return false;
  const passed = time - clock.lastTime;
  if (!session.offline && clock.lastTime > 0 && passed > 0) {
    clock.excess = Math.max(0, clock.excess + sentAt - clock.lastTicked - MAX_SPEED * passed);
  }
  clock.time = time;
  clock.lastTime = time;
  clock.lastTicked = clock.ticked;
  return clock.excess > SLACK;
}

/** Whether a day, written yyyymmdd, is not over yet on the device's calendar. */
export function checkDateTag(tag: string): boolean {
  return now() < JSTools.dateTag2Date(Number(tag)).setHours(23, 59, 59);
}
