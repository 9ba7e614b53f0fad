import { GD } from '../../base/define/GD.ts';
import type { ChallengeRankEntry } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend } from '../../screens/samples.ts';
import { abyssScreen } from '../common/abyssScreen.ts';
import { inTown } from '../common/inTown.ts';
import { calcProp } from './heldAbilities.ts';

const { ItemId } = GD;

/** Opens a screen for a player who has cleared so many floors and looks at the last of them. */
const after = (floors: number, open: () => void) => (): void => {
  const abilities = Array.from({ length: floors }, (_, floor) => (floor * 7) % 16);
  pretend(GRecord, {
    getChAbyssLv: () => floors,
    getChAbilityMax: () => abilities.length,
    getChAbility: (floor) => abilities[floor] ?? -1,
    setChAbility: (floor, ability) => void abilities.splice(floor, 1, ability),
  });
  GRecord.clearChAbyssAward();
  GRecord.setResItem(ItemId.AbExTicket, Math.min(floors, 2), false);
  GRecord.setResItem(ItemId.AbGachaCoin, 640, false);
  GRecord.setResItem(ItemId.AbExchangeCoin, 420, false);
  abyssScreen.curLv = Math.max(0, floors - 1);
  calcProp();
  open();
};

const NAMES = ['Marigold', 'A very long name indeed', '', '小汤圆', 'Tadpole', 'Pebble', 'Moss'];

const diver = (index: number): ChallengeRankEntry => ({
  uid: 100_001 + index,
  rankScore: index + 1,
  nickname: NAMES[index],
  avatar: '',
  score: 30 - 3 * index,
  score2: -48 - 17 * index,
  info: '',
});

function openRanking(): void {
  pretend(GRecord, { getUserLv: () => 40 });
  opening('ViewRank', (view) => view.init(GD.RankType.Abyss))();
}

function showRanking(): void {
  pretend(ServerTool, {
    getRankScore: (done) => done?.(NAMES.map((_, index) => diver(index))),
    getUserRank: (done) => done?.({ ...diver(6), rankScore: -1 }),
  });
  openRanking();
}

const shopAnswering = (answer: string | null) =>
  after(7, () => {
    pretend(ServerTool, { getAbyssShopData: (done) => done?.(answer) });
    opening('ViewChAbyssShop')();
  });

export default inTown({
  ViewChAbyss: after(7, opening('ViewChAbyss')),
  'ViewChAbyss-first': after(0, opening('ViewChAbyss')),
  'ViewChAbyss-bottom': after(30, opening('ViewChAbyss')),
  ViewChAbyssAward: opening('ViewChAbyssAward', (view) => {
    GRecord.setChAbyssAward(9);
    view.initChAward();
  }),
  ViewChAbyssAbility: after(12, opening('ViewChAbyssAbility')),
  'ViewChAbyssAbility-empty': after(0, opening('ViewChAbyssAbility')),
  ViewChAbyssGacha: after(
    7,
    opening('ViewChAbyssGacha', (view) => view.init(6)),
  ),
  'ViewChAbyssGacha-free': after(
    7,
    opening('ViewChAbyssGacha', (view) => {
      pretend(GRecord, { getChAbyssLv: () => 8 });
      view.init(7);
    }),
  ),
  ViewChAbyssRank: showRanking,
  'ViewChAbyssRank-empty': openRanking,
  ViewChAbyssTip: opening('ViewChAbyssTip'),
  ViewChAbyssShop: shopAnswering('[50,52]'),
  'ViewChAbyssShop-empty': shopAnswering(null),
});
