/*
 * Makes nine forge recipes, each costing 10 of its own relic's item, and lists for each the
 * channels that get it.
 */
import { CCD } from '../../src/base/define/CCD.ts';
import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ChannelId } = CCD;
const WITHOUT_RELICS: readonly number[] = [
  ChannelId.Unknown,
  ChannelId.ByteTest,
  ChannelId.TapTest,
  ChannelId.LocalTest,
];
/**
 * These channels get relics 0 to 2 only; from relic 3 on they are filtered out of the list.
 */
const WITH_THREE: readonly number[] = [ChannelId.Bramor, ChannelId.BramorTest];
const builds = Object.values(ChannelId).filter((channel) => !WITHOUT_RELICS.includes(channel));

/** One recipe for each of the first nine relics, paid with the shards of one world. */
export default table('ForgeRelicData', (row) => {
  for (const relic of range(0, 8)) {
    // Items and drops follow the relic number: relic 2 takes the item RelicRes + 2 and drop 4010 +
    // 2000 = 6010.
    row({
      id: relic,
      desc: `fr_desc_${relic}`,
      res: [item(GD.ItemId.RelicRes + relic, 10)],
      dropId: 4010 + 1000 * relic,
      channel: relic < 3 ? builds : builds.filter((channel) => !WITH_THREE.includes(channel)),
    });
  }
});
