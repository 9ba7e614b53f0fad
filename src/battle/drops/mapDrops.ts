/*
 * Credits rows of `DropItemData` and throws the matching object onto the map. The record is
 * changed first; the object then flies for show, and a callback reports the gain once it has
 * rested. Daily limits can cancel a drop before anything is credited or thrown. Gains also go to
 * the statistics, and nothing here saves the record.
 */
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { DropItemData } from '../../base/tables/items.ts';
import { log } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type Node, type Point, toScreen } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { game } from '../running.ts';
import { DropObject } from './DropObject.ts';
import { DropKind, genDrop } from './rolls.ts';
import { addGainStatistics } from './statistics.ts';

const { ItemId, OnMessage, ResType } = GD;

/** Rows of `DropItemData` that stop dropping once a day has brought so many of their item. */
const DAILY_LIMITS: Readonly<Record<number, number | undefined>> = { 3: 3000, 60: 100 };

/** The items with a bar at the left edge. */
const HARVESTED: readonly number[] = [ItemId.Meat, ItemId.Wood, ItemId.Crystal];

/**
 * Tests an inclusive range of ids, so it relies on the upgrade materials being numbered without
 * foreign items in between.
 */
export const isRelicMaterial = (item: number) => item >= ItemId.RelicUpRes && item <= ItemId.RelicUpRes10;

/** What a drop has credited: the picture of its object, and how the gain is shown once the object has rested. */
interface Credit {
  /**
   * Null or missing keeps the general picture of the prefab.
   */
  icon?: { icon: string; rare: number } | null;
  show?: (object: Node) => void;
}

/** Credits a row of `DropItemData` at once. Its object only confirms that. */
export function addMapDrop(dropItemId: number, position: Point, isBoss = false): void {
  const row = DBManager.getDropItemData(dropItemId);
  if (!row) {
    log(`can not found drop item data ${dropItemId}`);
    return;
  }
  // Null means that nothing was gained, and then no object may appear either.
  const credit = row.resType === DropKind.Item ? creditItem(row) : creditOther(row);
  if (!credit) return;
  const object = launchDrop(row.model, position, isBoss, credit.show);
  if (credit.icon) object?.showPiece(credit.icon.icon, credit.icon.rare);
}

/** Throws a drop object out of a point of the current map. */
export function launchDrop(model: string, from: Point, isBoss: boolean, show?: Credit['show']): DropObject | null {
  const map = game?.curMap;
  // Without a map, a prefab or its component the result is null. The gain stands, but its `show`
  // callback never runs.
  const object = map && VeskAssetManager.getAndCreatePf(AD.Path.PrefabDrop + model)?.getComponent(DropObject);
  if (!object) return null;
  map.addObj(object.node);
  object.launch(from, isBoss, show);
  return object;
}

/** How much of the row's item may still drop today; null for rows without a daily limit. */
function allowedToday({ id, resId: item, resNum }: DropItemData): number | null {
  const today = GRecord.getLimNum(item);
  // The rest may be zero or negative once the maximum is reached; `creditItem` treats both as no
  // drop.
  if (isRelicMaterial(item)) return Math.min(resNum, GRecord.getRelicUpMax(item) - today);
  const limit = DAILY_LIMITS[id];
  if (limit === undefined) return null;
  return today < limit ? resNum : 0;
}

function creditItem(row: DropItemData): Credit | null {
  const item = row.resId;
  const allowed = allowedToday(row);
  const count = allowed ?? row.resNum;
  if (count <= 0) return null;
  // Only limited rows raise today's number. Row 3 at 2998 still grants a full 5 and leaves 3003,
  // which blocks the next one.
  if (allowed !== null) GRecord.addLimNum(item, count);
  // The toast is held back because `showGain` announces the gain when the object has rested.
  const gains = GRecord.addResItem(item, count, { save: false, toast: false });
  addGainStatistics(gains);
  // Read after today's number was raised, so it holds for the very drop that reaches the maximum.
  // It is fixed now, though the notice waits for the object.
  const isLastToday = isRelicMaterial(item) && GRecord.getLimNum(item) >= GRecord.getRelicUpMax(item);
  return {
    show(object) {
      for (const gain of gains) showGain(gain, object);
      if (isLastToday) GViewTop.itemGetLimit(item);
    },
  };
}

function creditOther({ resType: kind, resId, resNum }: DropItemData): Credit | null {
  if (kind === DropKind.GuardExperience) {
    game?.curMap?.addGuardExp(resNum);
    // An empty credit still throws an object, but shows no picture of its own and no message.
    return {};
  }
  const drawn = genDrop(resId);
  if (drawn.length === 0) return null;
  const gains: ResInfo[] = [];
  if (kind === DropKind.Map) {
    for (const { id, count } of drawn) GRecord.addResMap(id, count, { save: false, toast: false, out: gains });
    addGainStatistics(gains);
    // One object stands for all that was drawn, so it shows the first entry.
    return { icon: DBManager.getMazeData(drawn[0].id) };
  }
  const isRelicGear = kind === DropKind.RelicGear;
  // Every kind not handled by name up to here ends as tree gear.
  const type = isRelicGear ? ResType.RemainsEquip : kind === DropKind.Gear ? ResType.Equip : ResType.TreeEquip;
  // Relic gear is announced by the record at once, which is why `show` below skips it; otherwise
  // it would be reported twice.
  for (const { id } of drawn) GRecord.addResEquip(type, id, { save: false, toast: isRelicGear, out: gains });
  addGainStatistics(gains);
  return {
    icon: DbHelper.getResDb(type, drawn[0].id),
    show(object) {
      if (!isRelicGear) for (const gain of gains) showGain(gain, object);
    },
  };
}

function showGain({ type, id, count }: ResInfo, object: Node): void {
  if (type !== ResType.Item) GConfig.emitEvent(OnMessage.ShowGetResToast, type, id, count);
  else if (HARVESTED.includes(id)) {
    // Harvested items move their bar and let a number rise from where the object lies at that
    // moment.
    GConfig.emitEvent(OnMessage.AddLeftItemAnim, id);
    GConfig.emitEvent(OnMessage.HitNum, `+${count}`, { x: object.x, y: object.y }, GD.Color.GoldenChar);
  } else if (id === ItemId.Diamond) GConfig.emitEvent(OnMessage.AddTopItemAnim, id, count, toScreen(object, 0, 0));
  else {
    // Other items only report the change; relic material gets a toast as well.
    GConfig.emitEvent(OnMessage.ChangeItem, id, count);
    if (isRelicMaterial(id)) GConfig.emitEvent(OnMessage.ShowGetResToast, type, id, count);
  }
}
