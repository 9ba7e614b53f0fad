import { Path } from '../define/assets/paths.ts';
import { ResPath } from '../define/game/screens.ts';
import { TaskId } from '../define/game/tasks.ts';
import {
  channels,
  choice,
  day,
  frame,
  idOf,
  idOrNone,
  item,
  list,
  price,
  product,
  type Row,
  real,
  reward,
  rowsOf,
  span,
  whole,
  words,
} from './columns.ts';

/** Seasons of the battle pass, by rising `startDay`. Row 0 also stands in for a season without a row. */
export const BattlePassData = {
  /** Key of the row. */
  id: whole,
  /** The first day. */
  startDay: day,
  /** The last day. */
  endDay: day,
  /** Level 1, free. */
  reward0A: reward,
  /** Level 1, paid. */
  reward0B: reward,
  /** Level 50, free. */
  reward50A: reward,
  /** Level 50, paid: a hero. */
  reward50B: reward,
};
export interface BattlePassData extends Row<typeof BattlePassData> {}

/** The 50 levels of a battle pass. The season's own rewards replace those of the first and the last. */
export const BattlePassRewardData = {
  /** 0 to 49. */
  id: whole,
  /** Free. */
  reward0: reward,
  /** Paid. */
  reward1: reward,
};
export interface BattlePassRewardData extends Row<typeof BattlePassRewardData> {}

/** The three tracks of a pass or fund. */
const tracks = {
  /** Free. */
  reward0: reward,
  /** Advanced. */
  reward1: reward,
  /** Luxury. */
  reward2: reward,
};

/** How the advanced track 0, the luxury track 1 and both together 2 are sold. */
const trackOffers = {
  /** Prices of the three. */
  priceId: list(price),
  /** Products of the three. */
  prodId: list(product),
  /** The price of both that is crossed out. */
  priceIdAllDis: price,
  /** Pictures behind the two tracks. */
  bg: list(frame(Path.Shop)),
  /** Titles of the two tracks. */
  title: list(words),
};

/** Seasons of the gift pass. The last that fits counts. */
export const GiftDateData = {
  /** The rewards at once are always those of row 0: let all seasons have the same. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** The first day. */
  startDay: day,
  /** The last day. */
  endDay: day,
  /** From 1, higher with each season. */
  version: whole,
  ...trackOffers,
  /** At once with the advanced track. */
  reward1: list(reward),
  /** At once with the luxury track. */
  reward2: list(reward),
  /** Over what the two tracks give at once, and over both together. */
  tip1: list(words),
  /** Over what the two tracks give in all. */
  tip2: list(words),
};
export interface GiftDateData extends Row<typeof GiftDateData> {}

/** Levels of the gift pass, in their order. A season without any repeats the latest earlier ones. */
export const GiftData = {
  /** Key of the row. */
  id: whole,
  /** The season. */
  version: whole,
  ...tracks,
};
export interface GiftData extends Row<typeof GiftData> {}

/** What an offer of a fund tells beside its price. */
const fundOffer = {
  ...trackOffers,
  /** Over what the two tracks give, and over both together. */
  tip: list(words),
};

/** The growth fund. The last row that fits counts. */
export const FundGrowData = {
  /** Key of the row. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** Its levels; the same for all channels. */
  version: whole,
  ...fundOffer,
};
export interface FundGrowData extends Row<typeof FundGrowData> {}

/** Levels of the growth fund, ascending. All rewards are items. */
export const FundGrowRewardData = {
  /** Records hold a bit for each id over all versions: keep it small. */
  id: whole,
  /** The offer that it belongs to. */
  version: whole,
  /** The player's level that it needs. */
  level: whole,
  ...tracks,
  /** Its page; claiming all takes those of one page. */
  group: whole,
  /** What the advanced track gave in former times. */
  rewardAdjust1: reward.orMissing(),
  /** What the luxury track gave in former times. */
  rewardAdjust2: reward.orMissing(),
};
export interface FundGrowRewardData extends Row<typeof FundGrowRewardData> {}

/** Seasons of the recruit fund. The last that fits counts. */
export const FundRecruitData = {
  /** Key of the row. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** The first day. */
  startDay: day,
  /** The last day. */
  endDay: day,
  /** The first server that has it; 1 is also the game without a server. */
  serverId: whole.or(1),
  /** From 1, higher with each season. */
  version: whole,
  ...fundOffer,
};
export interface FundRecruitData extends Row<typeof FundRecruitData> {}

/** Levels of the recruit fund, ascending. A season without any repeats the latest earlier ones. */
export const FundRecruitRewardData = {
  /** Records hold a bit for each id over all versions: keep it small. */
  id: whole,
  /** The season that it belongs to. */
  version: whole,
  /** How many recruits it needs. */
  level: whole,
  ...tracks,
};
export interface FundRecruitRewardData extends Row<typeof FundRecruitRewardData> {}

/** The sign-in rewards of the twelve months. */
export const SignInDataMon = {
  /** Key of the row. */
  id: whole,
  /** 1 to 12. */
  month: whole,
  /** One for each day; they start again when they run out. */
  reward: list(reward),
  /** After 7, 14, 21 and 28 days. */
  attend: list(reward),
};
export interface SignInDataMon extends Row<typeof SignInDataMon> {}

/** Row 0 sets up the new-server event. */
export const NewServerActivityData = {
  /** Key of the row. */
  id: whole,
  /** Days until the gifts are back: 3. */
  refreshTime: choice([3]),
  /** What a day's payback needs to be spent. */
  paybackId: price,
};
export interface NewServerActivityData extends Row<typeof NewServerActivityData> {}

/** Bounties of the new-server event. */
export const NewServerBountyData = {
  /** Also the place of its counter in the record: from 0 without a gap. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** What has to be done. */
  taskId: choice(TaskId),
  /** How often. */
  count: whole,
  /** For what exactly; -1 for anything. */
  param: whole.or(-1),
  /** Points for it. */
  progress: whole,
  /** What is given. */
  reward: reward,
  /** Where its button leads; -1 for no button. */
  jumpId: choice(ResPath).or(-1),
};
export interface NewServerBountyData extends Row<typeof NewServerBountyData> {}

/** The bounties of the event's seven days. */
export const NewServerBountyDay = {
  /** The day. */
  id: choice([0, 1, 2, 3, 4, 5, 6]),
  /** The bounties of that day. */
  bountyId: list(idOf('NewServerBountyData')),
};
export interface NewServerBountyDay extends Row<typeof NewServerBountyDay> {}

/** The chests on the event's bar of points, from 0 without a gap. */
export const NewServerBountyReward = {
  /** Key of the row. */
  id: whole,
  /** The points that open it. */
  progress: whole,
  /** What is in it. */
  reward: list(reward),
};
export interface NewServerBountyReward extends Row<typeof NewServerBountyReward> {}

/** The ten gifts of the new-server event. */
export const NewServerGift = {
  /** 0 to 9. */
  id: whole,
  /** Shown name. */
  name: words,
  /** The builds that have it. */
  channel: channels,
  /** On the first three days 0, later 1. */
  wave: choice([0, 1]),
  /** How often, until they are back. */
  limit: whole,
  /** Below 0 an ad pays for it. */
  priceId: idOrNone('ChargeGiftPrice'),
  /** What the store sells. */
  prodId: product.or('null'),
  /** What is given. */
  reward: list(reward),
};
export interface NewServerGift extends Row<typeof NewServerGift> {}

/** What each day with a purchase gives back during the event, from 0 without a gap. */
export const NewServerPaybackReward = {
  /** Key of the row. */
  id: whole,
  /** Never empty. */
  reward: list(reward),
};
export interface NewServerPaybackReward extends Row<typeof NewServerPaybackReward> {}

/** The sign-in rewards of the event, from 0 without a gap. */
export const NewServerSignInReward = {
  /** Key of the row. */
  id: whole,
  /** What is given. */
  reward: reward,
};
export interface NewServerSignInReward extends Row<typeof NewServerSignInReward> {}

/** Row 0: for entering the code of a friend. */
export const InviteExtraData = {
  /** Key of the row. */
  id: whole,
  /** What the player gets. */
  reward: reward,
};
export interface InviteExtraData extends Row<typeof InviteExtraData> {}

/** For invited friends, from 0 without a gap. */
export const InviteRewardData = {
  /** Key of the row. */
  id: whole,
  /** How many friends, rising. */
  count: whole,
  /** What is given. */
  reward: reward,
};
export interface InviteRewardData extends Row<typeof InviteRewardData> {}

/** For the first visit of the community pages, 0 and 1. */
export const CommunityReward = {
  /** Key of the row. */
  id: whole,
  /** What is given. */
  reward: list(reward),
};
export interface CommunityReward extends Row<typeof CommunityReward> {}

/** Festivals. The first that fits counts. */
export const ActivityData = {
  /** From 1. */
  id: whole,
  /** The builds that have it. */
  channel: channels,
  /** The first day. */
  startDay: day,
  /** From then on diamonds pay for the game, too. */
  lastDay: day,
  /** The last day. */
  endDay: day,
  /** What foes drop for it. */
  itemId: item,
  /** Drops that item. */
  dropId: idOf('DropData'),
  /** Chance in percent with each foe. */
  dropPer: real,
  /** How many in a day. */
  dropCount: whole,
  /** Its game. */
  gameId: idOf('ActBingoData'),
  /** The first is given away for ads. */
  gift: rowsOf('ActGiftData'),
};
export interface ActivityData extends Row<typeof ActivityData> {}

/** Gifts for ads during a festival. */
export const ActGiftData = {
  /** Key of the row. */
  id: whole,
  /** How often in a day. */
  limit: whole,
  /** What is given. */
  reward: list(reward),
};
export interface ActGiftData extends Row<typeof ActGiftData> {}

/** The bingo games of festivals, with 25 cards. */
export const ActBingoData = {
  /** Key of the row. */
  id: whole,
  /** The price of each of the 25 draws in the festival's item. */
  costItem: list(whole),
  /** The same in diamonds, for the closing days. */
  costDiamond: list(whole),
  /** Chance in percent that a card hides diamonds instead of coins. */
  diamondPer: whole,
  /** How many diamonds, 1 to 99. */
  diamondCount: span,
  /** How many coins. */
  coinCount: span,
  /** For the ten rows and columns. */
  reward0: list(reward),
  /** For the two diagonals. */
  reward1: list(reward),
  /** For many draws. */
  rewardSpe: reward,
  /** How many draws. */
  progress: whole,
  /** How often in a day an ad pays for new cards. */
  resetCount: whole,
  /** What new cards cost in diamonds. */
  resetDiamond: whole,
  /** Only named in the rules. */
  countGap: whole,
};
export interface ActBingoData extends Row<typeof ActBingoData> {}
