import {
  addElementFormHexStr,
  arrayToHexStr,
  hexStrToArray,
  removeElementFormHexStr,
} from '../../base/utils/tools/hexFields.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { localRecord, setGearMarks } from '../device/localRecord.ts';
import { gameRecord } from '../live.ts';
import type { HexStrField } from '../shapes.ts';
import { type GearKind, gear } from './kinds.ts';

// Locks and "new" marks are stored as sets of uuids, 10 bits each.

const BITS = 10;

/** Whether a piece can be locked and marked. In a very full bag the newest ones can't. */
export const fitsUuidSet = (uuid: number): boolean => uuid >= 0 && uuid < 2 ** BITS;

/** A uuid that needs more bits is not added, because it would alias another piece. */
function changed(text: HexStrField, uuid: number, isIn: boolean): HexStrField {
  if (!isIn) return removeElementFormHexStr(text, uuid, BITS);
  return fitsUuidSet(uuid) ? addElementFormHexStr(text, uuid, BITS) : text;
}

export const lockedEquips = (kind: GearKind): number[] => hexStrToArray(gameRecord[gear[kind].locks], BITS);

export function setLocked(kind: GearKind, uuid: number, isLocked: boolean): void {
  const { locks } = gear[kind];
  gameRecord[locks] = changed(gameRecord[locks], uuid, isLocked);
}

/** Caches the last decoded set, because every cell of a bag reads it. */
const decoded = resetOnRestart<{ text: HexStrField; uuids: readonly number[] }>({ text: '', uuids: [] });

export function markedEquips(kind: GearKind): readonly number[] {
  const text = localRecord[gear[kind].marks];
  if (text !== decoded.text) Object.assign(decoded, { text, uuids: hexStrToArray(text, BITS) });
  return decoded.uuids;
}

/** Caches computed from the marks; cleared whenever a mark changes. */
export const redArrays: { s_arrEqpRed?: boolean[][]; s_arrRemainsEqpRed?: boolean[][] } = {};

export function forgetRedArrays(): void {
  redArrays.s_arrEqpRed = undefined;
  redArrays.s_arrRemainsEqpRed = undefined;
}

function write(kind: GearKind, marks: HexStrField): void {
  setGearMarks(gear[kind].marks, marks);
  forgetRedArrays();
}

export const setMarked = (kind: GearKind, uuid: number, isNew: boolean): void =>
  write(kind, changed(localRecord[gear[kind].marks], uuid, isNew));

export const setAllMarked = (kind: GearKind, uuids: readonly number[]): void => write(kind, arrayToHexStr(uuids, BITS));
