import { getResItemCount, reduceResItem } from '../resources/items.ts';

/** Takes all of these items from the player: their season is over. Whoever calls it saves. */
export function removeItems(...ids: readonly number[]): void {
  for (const id of ids) reduceResItem(id, getResItemCount(id), false);
}
