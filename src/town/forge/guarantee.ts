import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ForgeActivityData } from '../../base/tables/town.ts';
import { log } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { randomInt } from '../../base/utils/tools/random.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { rowsOf } from '../../record/rowsOf.ts';

/** A drop table without orange gear must not hang the game. */
const MAX_GUARANTEE_ROLLS = 10_000;

/** The guarantee period that runs today on this channel, if any. */
export function getCurrentForgeActivity(): ForgeActivityData | null {
  const today = getTimeDateIntTag(ServerTool.nowDate);
  const isCurrent = ({ startDay, endDay, channel }: ForgeActivityData) =>
    startDay <= today && today <= endDay && channel.includes(ChannelConfig.channel);
  return rowsOf('ForgeActivityData').findLast(isCurrent) ?? null;
}

const isOrange = ({ id }: ResInfo): boolean => DBManager.getRemainsEquipData(id)?.rare === GD.Rare.Orange;

/** A batch of relic gear with at least one orange piece: if it has none, one from further rolls replaces a random piece. */
export function withOrangePiece(batch: readonly ResInfo[], roll: () => ResInfo[]): readonly ResInfo[] {
  if (batch.length === 0 || batch.some(isOrange)) return batch;
  for (let rolls = 0; rolls < MAX_GUARANTEE_ROLLS; rolls++) {
    const orange = roll().find(isOrange);
    if (orange) return batch.with(randomInt(0, batch.length - 1), orange);
  }
  log('The forge guarantee found no orange piece; the batch stays as rolled');
  return batch;
}
