import { audio } from '../audio/audio.ts';
import { type Engine, EngineEvent } from '../core/Engine.ts';
import { input } from '../input/Input.ts';

/** Plays the game in its page, one frame for each picture of the screen; it rests while nobody can see the page. */
export function playInPage(engine: Engine): void {
  let frame = 0;
  let last = performance.now();
  input(); // starts listening to the player
  const play = (now: number) => {
    frame = requestAnimationFrame(play);
    engine.step(Math.max(0, now - last) / 1000);
    last = now;
  };
  const look = () => {
    if (document.hidden) audio.pause();
    else audio.resume();
    engine.events.emit(document.hidden ? EngineEvent.Hidden : EngineEvent.Shown);
  };
  // Some browsers close a page without hiding it first.
  const leave = () => document.hidden || engine.events.emit(EngineEvent.Hidden);
  document.addEventListener('visibilitychange', look);
  window.addEventListener('pagehide', leave);
  engine.addSystem({
    stop() {
      cancelAnimationFrame(frame);
      document.removeEventListener('visibilitychange', look);
      window.removeEventListener('pagehide', leave);
      audio.stopAll();
    },
  });
  frame = requestAnimationFrame(play);
}
