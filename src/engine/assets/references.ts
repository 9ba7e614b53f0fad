import { Prefab } from '../prefab/Prefab.ts';

/** The bundle that a reference means when it names none. */
const DEFAULT_BUNDLE = 'game';

/** Reads "texture/ui/panel" (of the bundle "game") or "load:texture/ui/logo". */
export function placeOf(reference: string): { bundle: string; path: string } {
  const colon = reference.indexOf(':');
  if (colon < 0) return { bundle: DEFAULT_BUNDLE, path: reference };
  return { bundle: reference.slice(0, colon), path: reference.slice(colon + 1) };
}

/** Collects every text among the fields of a prefab's components, those of prefabs that it holds included. */
export function textsIn(value: unknown, found = new Set<string>(), seen = new Set<unknown>()): Set<string> {
  if (typeof value === 'string') found.add(value);
  if (typeof value !== 'object' || value === null || seen.has(value)) return found;
  seen.add(value);
  if (value instanceof Prefab) textsIn(value.root, found, seen);
  else if (isPlain(value)) for (const one of Object.values(value)) textsIn(one, found, seen);
  return found;
}

const isPlain = (value: object): boolean => Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
