// Online, a start plays the server's record. A page, however, can be closed before its last upload has arrived, and the
// server can be down for a while. So the device notes which server records its own record descends from. If the next
// start downloads one of those, nobody has played elsewhere meanwhile, and the device's record is the newer one.

import { CCTools } from '../../base/utils/CCTools.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { recordDigest, uploadKey } from '../../online/server/signing.ts';

const LINEAGE_KEY = 'record_lineage';

/** The number of unanswered uploads that are remembered; any of them may have arrived. */
const MAX_UNANSWERED = 8;

/** Digests, which also tie each record to its account, area and save slot. */
interface Lineage {
  /** The record that the server is known to hold, then the unanswered uploads. */
  ancestors: string[];
  /** The device's record, so that one that was edited is not trusted. */
  local: string;
}

const lineage = resetOnRestart<Lineage>({ ancestors: [], local: '' });

const digestOf = (text: string): string =>
  uploadKey(ServerTool.uid, 0, `${ServerTool.areaId}/${ServerTool.saveId}/${recordDigest(text)}`);

function update(change: Partial<Lineage>): void {
  CCTools.saveRecord(Object.assign(lineage, change), LINEAGE_KEY);
}

/** Returns the text of the record to play: the device's if it continues the downloaded one. "" is no record. */
export function newerRecord(downloaded: string, local: string): string {
  const stored = CCTools.loadRecord<Lineage>(LINEAGE_KEY);
  const ancestor = digestOf(downloaded);
  const isDescendant = Array.isArray(stored?.ancestors) && stored.ancestors.includes(ancestor);
  Object.assign(lineage, { ancestors: [ancestor], local: '' });
  if (!isDescendant || stored.local !== digestOf(local)) return downloaded;
  lineage.local = stored.local;
  return local;
}

export function noteLocalSave(text: string): void {
  if (lineage.ancestors.length > 0) update({ local: digestOf(text) });
}

/** Call it when an upload leaves, and call its result when the server has accepted that upload. */
export function noteUpload(text: string): () => void {
  const digest = digestOf(text);
  const [known = digest, ...unanswered] = lineage.ancestors;
  update({ ancestors: [known, ...[...unanswered, digest].slice(-MAX_UNANSWERED)] });
  return () => update({ ancestors: [digest] });
}
