import type { UpgradeData } from '../../base/tables/heroes.ts';
import type { Label, ProgressBar } from '../../engine/index.ts';
import { countText } from '../resources/countText.ts';

type ShardCost = Pick<UpgradeData, 'count1'>;

/** Whether a hero has the shards for the next level. Without a cost row the hero is at the top level. */
export const hasShards = (shards: number, cost: ShardCost | null): boolean => !cost || shards >= cost.count1;

/** Fills a kit `Bar` with a hero's shards. It turns from teal to honey once they are enough. */
export function showShards(bar: ProgressBar, label: Label, shards: number, cost: ShardCost | null): void {
  const isReady = hasShards(shards, cost);
  label.text = cost ? `${shards}/${cost.count1}` : countText(shards);
  bar.progress = cost && !isReady ? shards / cost.count1 : 1;
  if (bar.bar) bar.bar.frame = `texture/ui/bar_fill_${isReady ? 'honey' : 'teal'}`;
}
