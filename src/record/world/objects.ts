import { getValueFromHexStr } from '../../base/utils/tools/hexFields.ts';
import { gameRecord } from '../live.ts';

/** 1 when the object of a map is built or open, otherwise 0. */
export const isIaOpen = (id: number): number => getValueFromHexStr(gameRecord.iaOpen, id);

/** Opens or closes an object of a map. Not built yet. */
export function setIaOpen(_id: number, _open: 0 | 1): void {}
