import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { GameRecord } from '../GameRecord.ts';
import { gameRecord } from '../live.ts';

/** A digest of these fields. Screens compare it to see whether they must refresh. */
export const calcRecordMD5Array = (...fields: readonly (keyof GameRecord)[]): string =>
  bytesToHex(md5(utf8ToBytes(JSON.stringify(fields.map((field) => gameRecord[field])))));

export const calcRecordMD5 = (field: keyof GameRecord): string => calcRecordMD5Array(field);
