// What the bot does with the objects of a map.
import { GD } from '../../../src/base/define/GD.ts';
import type { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { distance } from '../../../src/battle/fighters/geometry.ts';
import { ChestFlag } from '../../../src/battle/flags/ChestFlag.ts';
import { HeroAnim } from '../../../src/battle/heroes/HeroAnim.ts';
import { InteractObj } from '../../../src/battle/objects/InteractObj.ts';
import { owedFor } from '../../../src/battle/objects/putIn.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { engine, type Node } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import type { Bot } from './Bot.ts';
import { isInView } from './sight.ts';

/** Trips to a foe or a tree after which the bot gives up. */
const MOST_TRIPS = 150;

export const objectsHere = (): InteractObj[] =>
  game.curMap.node.getComponentsInChildren(InteractObj).filter(({ isValid }) => isValid);

export const findObject = (id: number): InteractObj | undefined => objectsHere().find((object) => object.id === id);

export const nearest = (nodes: readonly Node[], to: Node = heroMgr.node): Node | undefined =>
  nodes.toSorted((one, other) => distance(one, to) - distance(other, to))[0];

export const livingFoes = (isWanted: (foe: Enemy) => boolean = () => true): Node[] =>
  EnemyManager.enemys
    .filter((foe) => foe.mapId === game.curMap.id && foe.isAlive() && isWanted(foe))
    .map(({ node }) => node);

/** Whether an object is on the screen, or an arrow at the edge points at it. */
export const isSignposted = (object: Node): boolean =>
  isInView(object) || engine.scene.getComponentsInChildren(ChestFlag).some(({ chests }) => chests.includes(object));

/** Trees give wood and ores crystals; all else comes from foes. */
export function sourcesOf(item: number): Node[] {
  if (item !== GD.ItemId.Wood && item !== GD.ItemId.Crystal) return livingFoes();
  return game.curMap.collections
    .filter((growth) => growth.isAlive() && (growth.collectAnim === HeroAnim.COLLECT1) === (item === GD.ItemId.Wood))
    .map(({ node }) => node);
}

/** Walks up to something and lets the heroes work on it for a moment. */
async function workOn(bot: Bot, target: Node | undefined): Promise<void> {
  if (target) await bot.walkTo(target.position, { near: 110 });
  await bot.followLesson();
  await bot.closeAll();
  await bot.wait(0.5);
}

/** Fights and harvests on this map until the player has so much of an item. */
export async function gather(bot: Bot, item: number, count: number): Promise<void> {
  for (let trips = 0; !GRecord.checkResItem(item, count); trips++) {
    if (trips === MOST_TRIPS) throw new Error(`Map ${game.mapId} does not yield ${count} of item ${item}`);
    await workOn(bot, nearest(sourcesOf(item)));
  }
}

/** Walks to an object, beats the foes that dim its panel, and taps one of its buttons. */
async function tapPanel(bot: Bot, id: number, button: 'nOk' | 'nOk2'): Promise<void> {
  const object = findObject(id);
  if (!object?.info) throw new Error(`Map ${game.mapId} has no object ${id}`);
  const { node, info } = object;
  for (let trips = 0; ; trips++) {
    if (trips === MOST_TRIPS) throw new Error(`The panel of object ${id} is never lit`);
    const hasArrived = await bot.walkTo({ x: node.x, y: node.y - 20 }, { near: 60 });
    await bot.followLesson();
    if (hasArrived && info.isOK && bot.screens.length === 0) break;
    await workOn(bot, object.hasEnemy ? nearest(livingFoes(), node) : undefined);
  }
  await bot.tap(info[button]);
}

/** Gathers what an object asks for and puts it in. Resolves when it is open. */
export async function payFor(bot: Bot, id: number): Promise<void> {
  const row = findObject(id)?.dbData;
  for (const owed of row ? owedFor(row) : []) await gather(bot, owed.id, owed.count);
  await tapPanel(bot, id, 'nOk');
  await bot.until(() => GRecord.isIaOpen(id));
}

/** Walks to an open object and uses it. */
export const use = (bot: Bot, id: number): Promise<void> => tapPanel(bot, id, 'nOk2');
