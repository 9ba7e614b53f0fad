// The bot plays the tutorial in this page. Its touches leave the page and come back through the browser's touch screen.
import { prefabs } from 'virtual:prefabs';
import { game } from '../../src/battle/running.ts';
import { boot } from '../../src/dev/boot.ts';
import { FRAME, startGame } from '../../src/dev/startGame.ts';
import { createBrowserPlatform, openScreen, screen } from '../../src/engine/index.ts';
import { Bot } from '../game/bot/Bot.ts';
import { playTutorial } from '../game/bot/tutorial.ts';

export interface BrowserTouch {
  type: 'touchStart' | 'touchMove' | 'touchEnd';
  /** In pixels of the page. */
  x: number;
  y: number;
}

declare global {
  interface Window {
    /** Provided by the test. */
    touch(touch: BrowserTouch): Promise<void>;
    /** Resolves to the map on which the tutorial ends. */
    playTutorial(): Promise<number>;
  }
}

/** Drawing in software is slow, so only one frame in so many seconds is drawn. */
const DRAW_INTERVAL = 20;
/** Every touch waits for the browser, so the thumb skips moves of fewer pixels. */
const SMALLEST_MOVE = 8;

window.playTutorial = async () => {
  const canvas = document.querySelector('canvas')!;
  const { assets, page } = createBrowserPlatform(canvas, prefabs);
  const run = startGame(assets, { canvas, page });
  await openScreen();
  const draw = screen!.draw.bind(screen);
  screen!.draw = (...values) => {
    if (run.engine.frames % Math.round(DRAW_INTERVAL / FRAME) === 0) draw(...values);
  };

  const waiting: BrowserTouch[] = [];
  let last: BrowserTouch | null = null;
  const send = (type: BrowserTouch['type']) => (_finger: number, x: number, y: number) => {
    const scale = innerWidth / run.engine.visibleSize.width;
    const touch = { type, x: x * scale, y: innerHeight - y * scale };
    if (type === 'touchMove' && last && Math.hypot(touch.x - last.x, touch.y - last.y) < SMALLEST_MOVE) return;
    last = touch;
    waiting.push(touch);
  };
  const play = async (seconds: number) => {
    for (const touch of waiting.splice(0)) await window.touch(touch);
    await run.play(seconds);
  };

  await boot(run);
  await playTutorial(
    new Bot({ ...run, play }, { down: send('touchStart'), move: send('touchMove'), up: send('touchEnd') }),
  );
  return game.mapId;
};
