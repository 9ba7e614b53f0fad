import { resetOnRestart } from '../../engine/index.ts';
import { GD } from '../define/GD.ts';
import { CCTools } from '../utils/CCTools.ts';
import { hold } from './holds.ts';

const pauses = resetOnRestart(new Set<symbol>());
const covers = resetOnRestart(new Set<symbol>());
const state = resetOnRestart({ isPaused: false });

/**
 * Pauses the world until the returned function is called. The first hold emits `game_pause`, the last release
 * `game_resume`; nothing else emits these events. A screen that always pauses is listed in `PAUSING_SCREENS` instead.
 */
export const pauseWorld = (): (() => void) => hold(pauses, announce);

/** Lets the world run until the returned function is called, whoever has paused it: its map changes behind a cover. */
export const runBehindCover = (): (() => void) => hold(covers, announce);

export const isWorldPaused = (): boolean => state.isPaused;

function announce(): void {
  const isPaused = pauses.size > 0 && covers.size === 0;
  if (isPaused === state.isPaused) return;
  state.isPaused = isPaused;
  CCTools.emitEvent(isPaused ? GD.OnMessage.GamePause : GD.OnMessage.GameResume);
}
