import { ServerTool } from '../../online/server/ServerTool.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';

// The state of the idle workshop. Its scene has the rules, works on the live lists and saves.

/** When the player was last there; -1 for never. */
export const getTimeTag = getter('timeTag');

export function setTimeTag(): void {
  gameRecord.timeTag = ServerTool.timestamp;
}

export const getGlooCoin = getter('glooCoin');
export const setGlooCoin = setter('glooCoin');

/** What each workshop earns in a second. */
export const getCoinPerSec = getter('coinPerSec');
export const setCoinPerSec = setter('coinPerSec');

/** The coins in the courier's box. */
export const getBoxCoin = getter('boxCoin');
export const setBoxCoin = setter('boxCoin');

export const getWorkshopLv = getter('workshopLv');
export const setWorkshopLv = setter('workshopLv');

/** How many production lines each workshop has. */
export const getWorklineNumArr = getter('worklineNumArr');
export const setWorklineNumArr = setter('worklineNumArr');

/** How many places each workshop has. */
export const getWorkplaceNumArr = getter('workplaceNumArr');
export const setWorkplaceNumArr = setter('workplaceNumArr');

/** The places of all workshops. */
export const getWorkplaceDataArr = getter('workPlaceDataArr');
export const setWorkplaceDataArr = setter('workPlaceDataArr');
