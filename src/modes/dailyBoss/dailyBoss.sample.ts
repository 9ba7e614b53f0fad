import { GD } from '../../base/define/GD.ts';
import { sampleBossDay } from '../../online/server/offlineSamples.ts';
import type { ChallengeRankEntry } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { inTown } from '../common/inTown.ts';

const NAMES = ['Marmalade', '小灯笼', 'Sir Wobblesworth III', '', 'Teacup', 'Nettle', 'Bramble', 'Odd Sock'];
const RANKS: ChallengeRankEntry[] = NAMES.map((nickname, index) => ({
  uid: 100_001 + index,
  nickname,
  avatar: null,
  rankScore: index + 1,
  score: Math.round(120_456_789 / 3 ** index),
  info: JSON.stringify({ heros: [0, 10, 20, 30, 110, 170, 210, 830] }),
}));

const boss = (day: number, tickets: number) => () => {
  pretend(ServerTool, { getChallengeInfo: (done) => done?.({ ...sampleBossDay(ServerTool.timestamp), day }) });
  pretend(GRecord, { getResItemCount: () => tickets, getBossChDmgMax: () => 602_283 * tickets });
  opening('ViewChBoss')();
};

const ranking = (entries: ChallengeRankEntry[]) => () => {
  pretend(ServerTool, {
    getChallengeRank: (done) => done?.(entries),
    getUserChallengeRank: (done) => done?.(entries[4] ?? { ...RANKS[4], rankScore: -1, score: 0 }),
  });
  opening('ViewRank', (view) => view.init(GD.RankType.Boss))();
};

export default inTown({
  ViewChBoss: boss(0, 2),
  'ViewChBoss-noTicket': boss(5, 0),
  ViewChBossShop: opening('ViewChBossShop'),
  ViewChBossRank: ranking(RANKS),
  'ViewChBossRank-empty': ranking([]),
  ViewChBossRankInfo: opening('ViewChBossRankInfo', (view) => view.initView(RANKS[0])),
  ViewChBossRankTip: opening('ViewChBossRankTip', (view) => view.initView(sampleBossDay(0).awards)),
});
