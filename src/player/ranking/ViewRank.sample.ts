import { GD } from '../../base/define/GD.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const NAMES = ['Marigold', '小灯笼', 'Juniper the Rather Long-Named '.repeat(6), '🦊 שלום Привет', '', 'Otto'];

const ranks = NAMES.map((nickname, index) => ({
  rank: index + 1,
  uid: 100_001 + index,
  nickname,
  avatar: null,
  likes: Math.floor(1234 / 9 ** index),
  power: Math.floor(12_345_678 / 3 ** index),
  level: 24 - 3 * index,
}));

const rankings =
  (type: GD.RankType, listed = ranks) =>
  () => {
    const list = { ranks: listed, my: { ...ranks[5], nickname: 'Bramble', rank: -1 } };
    pretend(ServerTool, { getRankPower: (done) => done?.(list), getRankLevel: (done) => done?.(list) });
    opening('ViewRank', (view) => view.init(type))();
  };

export default {
  ViewRank: rankings(GD.RankType.Power),
  'ViewRank-empty': rankings(GD.RankType.Power, []),
  ViewRankPower: rankings(GD.RankType.Power, ranks.slice(0, 2)),
  ViewRankLevel: rankings(GD.RankType.Level),
  'ViewRank-boss': rankings(GD.RankType.Boss),
} satisfies Samples;
