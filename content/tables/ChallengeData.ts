import { GD } from '../../src/base/define/GD.ts';
import watch from './ChGuardData.ts';
import story from './ChStoryData.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ChallengeType, ItemId } = GD;

/** Entering is free; below -1 the card tells nothing about tickets. */
const [FREE, FREE_AND_SILENT] = [-1, -2];
const gives = (...items: number[]) => items.map((id) => item(id, 1));

export default table('ChallengeData', (row) => {
  row({
    id: ChallengeType.Tower,
    name: 'ch_name0',
    level: 14,
    count: FREE_AND_SILENT,
    drop: gives(ItemId.MagicRes0, ItemId.MagicRes2, ItemId.Diamond),
    view: 'ViewChTowerType',
    icon: 'great_wick_3',
    bg: 'card_towers',
  });
  row({
    id: ChallengeType.Coin,
    name: 'ch_name1',
    level: 20,
    count: 2,
    cid: ItemId.ChCoinTicket,
    drop: gives(ItemId.Coin),
    view: 'ViewChCoin',
    icon: 'chest',
    bg: 'card_vault',
  });
  row({
    id: ChallengeType.Boss,
    name: 'ch_name4',
    level: 25,
    count: FREE,
    cid: ItemId.ChBossTicket,
    drop: gives(ItemId.ChBossExchangeCoin, ItemId.RedCrystal),
    view: 'ViewChBoss',
    icon: 'build7',
    bg: 'card_boss',
  });
  row({
    id: ChallengeType.Guard,
    name: 'ch_name2',
    level: 30,
    count: 2,
    cid: ItemId.ChGuardTicket,
    drop: watch.rows[0].awards,
    view: 'ViewChGuard',
    icon: 'lantern',
    bg: 'card_watch',
  });
  row({
    id: ChallengeType.Abyss,
    name: 'ch_name3',
    level: 35,
    count: FREE,
    cid: ItemId.AbExTicket,
    drop: gives(ItemId.AbGachaCoin, ItemId.AbExchangeCoin, ItemId.EquipTree3Show),
    view: 'ViewChAbyss',
    icon: 'burrow',
    bg: 'card_deep',
  });
  row({
    id: ChallengeType.Story,
    name: 'ch_name5',
    level: 15,
    count: FREE,
    drop: story.rows[0].awards,
    view: 'null',
    icon: 'camp_fire',
    bg: 'card_story',
  });
});
