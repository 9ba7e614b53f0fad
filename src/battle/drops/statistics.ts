import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { resetOnRestart } from '../../engine/index.ts';

const { ResType } = GD;

/** Each piece of these is listed by itself. */
const GEAR: readonly GD.ResType[] = [ResType.Equip, ResType.TreeEquip, ResType.RemainsEquip];

/** What the team has got from drops during a camp or a maze run, for its result screen. */
export const statistics = resetOnRestart<{ isOn: boolean; drops: ResInfo[] }>({ isOn: false, drops: [] });

export function addStatistics(type: GD.ResType, id: number, count: number): void {
  if (!statistics.isOn) return;
  const { drops } = statistics;
  const listed = GEAR.includes(type) ? undefined : drops.find((entry) => entry.type === type && entry.id === id);
  if (listed) listed.count += count;
  else drops.push({ type, id, count });
}

/** Counts what the record has credited of a drop. A full store takes only what fits. */
export function addGainStatistics(gains: readonly ResInfo[]): void {
  for (const { type, id, count } of gains) addStatistics(type, id, count);
}
