import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { BuildingAFKData, WarehouseData } from '../../base/tables/town.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { _saveGameRecord } from '../saving/save.ts';
import { gatheredSeconds, gatherFromNow, moveStart } from './gathering.ts';

const { Meat, Wood, Crystal } = GD.ItemId;

/** 0 until it is built. */
export const getWareHouseLv = getter('wareHouseLv');

export function setWareHouseLv(level: number, save = true): void {
  gameRecord.wareHouseLv = level;
  // Their capacity has changed.
  for (const item of [Meat, Wood, Crystal]) GConfig.emitEvent(GD.OnMessage.RefreshItem, item);
  _saveGameRecord(save);
}

// Producers: wood 0, crystal 1, coins 2.

export const getAfkBuildingLv = (producer: number): number => gameRecord.afkLv[producer] ?? 1;

export function setAfkBuildingLv(producer: number, level: number, save = true): void {
  _setArray(gameRecord.afkLv, producer, level, 1);
  _saveGameRecord(save);
}

/** For how many seconds a producer has worked since its goods were collected; 0 until it is built. */
export const getAfkBuildingTime = (producer: number): number => gatheredSeconds('afkTime', producer);

/** Starts or restarts a producer's timer. */
export const setAfkBuildingTime = (producer: number, save = true): void => gatherFromNow('afkTime', producer, save);

/** Adds accumulated time, for the developer panel. */
export const addAfkBuildingTime = (producer: number, milliseconds: number, save = true): void =>
  moveStart('afkTime', producer, -milliseconds, save);

/** What a level of the warehouse or of a producer asks for. */
export interface BuildingNeeds {
  readonly teamLevel: number;
  readonly price: readonly ResInfo[];
}

const item = (id: number, count: number): ResInfo => ({ type: GD.ResType.Item, id, count });

export const wareHouseNeeds = ({ advLv, res10, res11, res12 }: WarehouseData): BuildingNeeds => ({
  teamLevel: advLv,
  price: [item(Meat, res10), item(Wood, res11), item(Crystal, res12)],
});

export const afkBuildingNeeds = ({ advLv, resId, resCount }: BuildingAFKData): BuildingNeeds => ({
  teamLevel: advLv,
  price: [item(resId, resCount)],
});

export const getForgeLv = getter('forgeLv');
export const setForgeLv = setter('forgeLv');

export const getMagicLv = getter('magicLv');
export const setMagicLv = setter('magicLv');
