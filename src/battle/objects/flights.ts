import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { Node, type Point, tween } from '../../engine/index.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { DropObject } from '../drops/DropObject.ts';
import { DropKind } from '../drops/rolls.ts';
import { visualRandomInt } from '../particles/visualRandom.ts';
import { game, heroMgr } from '../running.ts';

const FLIGHT_SECONDS = 0.3;

/** Above everything that is sorted by its place on the map. */
export const TOP_ORDER = 30_000;

/** The drop model for so much of an item; the smallest one if all are worth more. */
function modelFor(item: number, amount: number): string | undefined {
  const rows = rowsOf('DropItemData').filter(({ resType, resId }) => resType === DropKind.Item && resId === item);
  return (rows.findLast(({ resNum }) => resNum <= amount) ?? rows[0])?.model;
}

/** Throws an item from one of the heroes to a point of the map. An item without a model travels unseen. */
export function throwItem(item: number, amount: number, target: Point, arrived: () => void): void {
  const model = modelFor(item, amount);
  const node = (model && VeskAssetManager.getAndCreatePf(AD.Path.PrefabDrop + model)) || new Node();
  const drop = node.getComponent(DropObject);
  if (drop) drop.enabled = false;
  const living = heroMgr.heros.filter((hero) => hero.isAlive());
  node.position = (living[visualRandomInt(0, living.length - 1)] ?? heroMgr).centerPos;
  node.zIndex = TOP_ORDER;
  game.curMap.addObj(node);
  tween(node)
    .to(FLIGHT_SECONDS, target)
    .call(() => {
      node.destroy();
      arrived();
    })
    .start();
}
