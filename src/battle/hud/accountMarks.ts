import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';

/** Writes three short marks into the record, by which the server can tell whose account an uploaded record came from. */
export function writeAccountMarks(): void {
  const digest = bytesToHex(sha256(utf8ToBytes(String(ServerTool.uid))));
  GRecord.setBattlePassM0(digest.slice(0, 3));
  GRecord.setDiffFlag(digest.slice(3, 7));
  GRecord.setHourlyTaskR(digest.slice(7, 10));
}
