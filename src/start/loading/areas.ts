import { CD } from '../../base/define/CD.ts';
import { HttpTool } from '../../online/HttpTool.ts';

/** A server area, as the player sees it. */
export interface Area {
  id: number;
  name?: string;
  /** Which marker it carries. */
  tag?: number;
}

/** The list as the channel publishes it; all its lists have the order of `ids`. */
interface ServerAreaList {
  ids?: unknown;
  names?: unknown[];
  names_hk?: unknown[];
  names_en?: unknown[];
  tags?: number[];
}

const ATTEMPTS = 4;

/** Reads a published list in a language; null when it is no list of areas. An area without a name shows its id. */
export function readAreas(body: unknown, language: string): Area[] | null {
  const { ids, names, names_hk, names_en, tags }: ServerAreaList = typeof body === 'object' && body ? body : {};
  if (!Array.isArray(ids) || ids.length === 0 || !ids.every(Number.isInteger)) return null;
  const translated: Record<string, unknown[] | undefined> = {
    [CD.Language.ZhHk]: names_hk,
    [CD.Language.EnUs]: names_en,
  };
  const shown = translated[language] ?? names;
  return ids.map((id, index) => ({ id, name: String(shown?.[index] || id), tag: tags?.[index] }));
}

/** Null when no attempt gave a readable list. */
export async function fetchAreas(address: string, language: string): Promise<Area[] | null> {
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const body = await new Promise((resolve) => HttpTool.requestGet(address, null, resolve, () => resolve(null)));
    const areas = readAreas(body, language);
    if (areas) return areas;
  }
  return null;
}
