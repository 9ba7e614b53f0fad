import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';

function readTriple(triple: unknown): ResInfo | null {
  if (!Array.isArray(triple) || triple.length !== 3 || !triple.every(Number.isSafeInteger)) return null;
  const [kind, id, count]: number[] = triple;
  const type = Object.values(GD.ResType).find((known) => known === kind && known !== GD.ResType.Null);
  return type !== undefined && id >= 0 && count > 0 ? { type, id, count } : null;
}

function readTriples(text: string | null | undefined): (ResInfo | null)[] | null {
  try {
    const triples: unknown = JSON.parse(text || '[]');
    return Array.isArray(triples) ? triples.map(readTriple) : null;
  } catch {
    return null;
  }
}

/**
 * Reads the server's `res` text, a JSON list of [kind, id, count]; an empty text is an empty list. Returns null unless
 * every entry is three whole numbers with a positive count and something that this build can grant: a newer one may.
 */
export function parseRewards(text: string | null | undefined): ResInfo[] | null {
  const rewards = readTriples(text);
  return rewards?.every((reward) => reward && DbHelper.getResDb(reward.type, reward.id))
    ? (rewards as ResInfo[])
    : null;
}

/** For rewards that are only shown: reads like `parseRewards`, but skips malformed entries and keeps the others. */
export function previewRewards(text: string | null | undefined): ResInfo[] {
  return readTriples(text)?.filter((reward) => reward !== null) ?? [];
}
