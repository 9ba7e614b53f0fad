import {
  addElementFormHexStr,
  arrayToHexStr,
  hexStrToArray,
  removeElementFormHexStr,
} from '../../base/utils/tools/hexFields.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { localRecord } from '../device/localRecord.ts';
import { gameRecord } from '../live.ts';
import type { HexStrField } from '../shapes.ts';
import { type GearKind, gear } from './kinds.ts';

// Which pieces are locked and which are marked as new is stored by their uuids, 10 bits each.

const BITS = 10;

/** A uuid of more bits would stand for another piece: it is left out. */
function changed(text: HexStrField, uuid: number, isIn: boolean): HexStrField {
  if (!isIn) return removeElementFormHexStr(text, uuid, BITS);
  return uuid >= 0 && uuid < 2 ** BITS ? addElementFormHexStr(text, uuid, BITS) : text;
}

export const lockedEquips = (kind: GearKind): number[] => hexStrToArray(gameRecord[gear[kind].locks], BITS);

export function setLocked(kind: GearKind, uuid: number, isLocked: boolean): void {
  const { locks } = gear[kind];
  gameRecord[locks] = changed(gameRecord[locks], uuid, isLocked);
}

/** The marks that were decoded last: every cell of a bag asks for them. */
const decoded = resetOnRestart<{ text: HexStrField; uuids: readonly number[] }>({ text: '', uuids: [] });

export function markedEquips(kind: GearKind): readonly number[] {
  const text = localRecord[gear[kind].marks];
  if (text !== decoded.text) Object.assign(decoded, { text, uuids: hexStrToArray(text, BITS) });
  return decoded.uuids;
}

/** What was worked out from the marks, until they change. */
export const redArrays: { s_arrEqpRed?: boolean[][]; s_arrRemainsEqpRed?: boolean[][] } = {};

export function forgetRedArrays(): void {
  redArrays.s_arrEqpRed = undefined;
  redArrays.s_arrRemainsEqpRed = undefined;
}

function write(kind: GearKind, marks: HexStrField): void {
  localRecord[gear[kind].marks] = marks;
  forgetRedArrays();
}

export const setMarked = (kind: GearKind, uuid: number, isNew: boolean): void =>
  write(kind, changed(localRecord[gear[kind].marks], uuid, isNew));

export const setAllMarked = (kind: GearKind, uuids: readonly number[]): void => write(kind, arrayToHexStr(uuids, BITS));
