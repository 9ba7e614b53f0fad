import { game, heroMgr } from '../../../src/battle/running.ts';
import { FRAME } from '../../../src/dev/startGame.ts';
import { engine } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import type { Bot } from './Bot.ts';

/** Seconds without any gain or expense after which a player is stuck. A long duel with a boss is shorter. */
const LONGEST_STALL = 240;

/** Seconds of game time since the start. */
export const now = (): number => engine.frames * FRAME;

/** Changes with whatever the player gains, spends or achieves. */
export const progress = (): string => `${GRecord.getMainTask()} ${GRecord.gameRecord.resItem}`;

/** Where the bot is and what it did last, for the message of a failure. */
export function describeSituation(bot: Bot): string {
  const { x, y } = heroMgr.node;
  return [
    `Task ${GRecord.getMainTask()[0]}: ${bot.read('CptMainTask').join(' ')}`,
    `Map ${game.mapId}${game.isMaze ? ', in a maze,' : ''} at ${Math.round(x)}, ${Math.round(y)}`,
    `Open: ${bot.screens.join() || 'nothing'}`,
    `Last taps:\n  ${bot.lastTaps.join('\n  ')}`,
  ].join('\n');
}

/** Repeats a step until a goal is met. Throws after `limit` seconds, and sooner if the steps lead nowhere. */
export async function keepAt(
  bot: Bot,
  step: () => Promise<void>,
  { until, limit }: { until: () => boolean; limit: number },
): Promise<void> {
  const end = now() + limit;
  let last = { progress: progress(), at: now() };
  const fail = (reason: string) =>
    new Error(`${reason}, at main task ${GRecord.getMainTask()[0]} on map ${game.mapId}`);
  while (!until()) {
    const before = now();
    await step();
    if (now() === before) await bot.wait(FRAME);
    if (progress() !== last.progress) last = { progress: progress(), at: now() };
    if (now() - last.at > LONGEST_STALL) throw fail(`No progress for ${LONGEST_STALL} s`);
    if (now() > end) throw fail(`Not done within ${limit} s`);
  }
}
