import { frame } from '../engine/core/frame.ts';
import { schedules } from '../engine/core/schedules.ts';
import { engine, input, type Node, physics } from '../engine/index.ts';
import { tweens } from '../engine/tween/Tween.ts';
import type { Game } from './startGame.ts';

const nodesBelow = (node: Node): number => node.children.reduce((sum, child) => sum + nodesBelow(child), 1);

/** The entries of a private list, which the engine has no reason to show. */
const list = (owner: object, name: string) => [...Reflect.get(owner, name)].filter(Boolean);

/** Counts all that a screen, a map or a fight could leave behind in the engine. */
export const census = (game: Game) => ({
  nodes: nodesBelow(engine.scene),
  bodies: list(physics(), 'bodies').length,
  subscriptions: [engine.events, input().events].flatMap((emitter) => list(emitter, 'lists')).flat(2).length,
  touchFollowers: list(input(), 'followers').length,
  schedules: list(schedules, 'list').length,
  // Those of a bar that is hidden now wait for it to show again.
  tweens: list(tweens, 'list').filter((running) => !Reflect.get(running, 'waits')).length,
  updates: [frame.updates, frame.lateUpdates].flatMap((calls) => list(calls, 'members')).length,
  timers: game.platform.timers.size,
});
