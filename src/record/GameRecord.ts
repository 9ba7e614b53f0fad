import type { GD } from '../base/define/GD.ts';
import {
  bag,
  bit,
  daily,
  day,
  type Field,
  flag,
  groups,
  guarded,
  kept,
  list,
  map,
  number,
  numbers,
  numbersById,
  optional,
  packed,
  passive,
  type RecordOf,
  rows,
  rowsById,
  seasonal,
  text,
  time,
  times,
  tuple,
  uuidSet,
  weekly,
} from './fieldKinds.ts';
import type { Lineage } from './saving/lineage.ts';
import type {
  Blessing,
  CardState,
  EquipEntry,
  ExWeaponEntry,
  HeroTeams,
  HexStrField,
  LimitPackWindowSlot,
  PastSeason,
  PubOffer,
  PubWeaponOffer,
  ResTuple,
  WorkPlaceState,
  WorkshopCoinAmount,
} from './shapes.ts';

/**
 * The schema of the player's record: what a player has ever earned, in the order in which it is stored. A line says
 * when the field is cleared, what it looks like and what it begins with; fieldKinds.ts explains the words. The record's
 * type, its defaults, its resets, its tamper guard, the repair of damaged records and what counts as play all come from
 * here.
 *
 * Lists by id read as 0 where they end, unless a comment says otherwise. Days are date tags (20261231), times are
 * milliseconds of the server's clock.
 */
export const schema = {
  /** 1 until the first loading of the game scene completes. */
  isNew: passive(kept(bit(1))),
  /** Client game version that last migrated the record. */
  version: kept(number(0)),
  /** Day of the first load; 20000101 or less means not yet set. */
  firstLogin: kept(day()),
  /** Day of the last daily reset. */
  dateTag: kept(day()),
  /** Number of days with a login. */
  lDay: kept(number(0)),
  /** Consecutive login days. */
  lcDay: kept(number(0)),
  /** A time stamp that has a getter and a setter and no writer. */
  iEnTag: kept(number(0)),
  /** Player level (the level of the player's hero team). */
  iLv: kept(number(1)),
  /** Current world. */
  world: kept(number(0)),
  /** Chosen difficulty (world level, 0 to 9) per world; missing reads 0. */
  difficulty: kept(numbers(0, 0)),
  /** Highest difficulty of world 0 as older records kept it; read only as a floor for world 0. */
  diffMax: kept(number(0)),
  /** Highest difficulty opened per world; missing reads 0. */
  diffMaxs: kept(numbers(0, 0)),
  /** Progress of the task that clears the current difficulty. */
  diffTask: kept(number(0)),
  /** World-level rewards claimed, by 10 × world + difficulty. */
  diffAwards: kept(packed(1)),
  /** An account-ownership mark (`battle/hud/accountMarks.ts`). */
  diffFlag: passive(kept(text())),
  /** Item counts; missing reads 0. */
  resItem: guarded(numbers()),
  /** Expiry time of each timed item; timed item 0 is the ad-free time. */
  resTime: guarded(numbers()),
  /** Privilege cards: days left (-1 never ends), 1 once today's reward was taken. */
  resCard: guarded(rows<CardState>()),
  /** Never written; only part of the bag screen's change mark. */
  resDailyGift: kept(list<never>()),
  /** Gear in the bag. */
  resEqp: guarded(bag<EquipEntry>()),
  /** Tree equipment in the bag. */
  resTreeEqp: guarded(bag<EquipEntry>()),
  /** Relic equipment in the bag. */
  resRemainsEqp: guarded(bag<EquipEntry>()),
  /** Exclusive weapons owned, one entry per weapon. */
  exWeapon: kept(rowsById<ExWeaponEntry>()),
  /** Uuids of locked gear. */
  eqpLock: kept(uuidSet()),
  /** Uuids of locked tree equipment. */
  treeEqpLock: kept(uuidSet()),
  /** Uuids of locked relic equipment. */
  remainsEqpLock: kept(uuidSet()),
  /** Map items owned (keys to maps); missing reads 0. */
  resMap: guarded(numbers()),
  /** Interactive objects opened, by `InteractData` key. */
  iaOpen: kept(packed(1)),
  /** Resources put into interactive objects so far. */
  iaPut: kept(rowsById<number[]>()),
  /** The portable gate the player placed: map and whole-number position. */
  iaGate: kept(tuple<[] | [mapId: number, x: number, y: number]>()),
  /** Chests opened today. */
  chestToday: daily(number(0)),
  /** When the chests refresh next. */
  chestTime: kept(time(0)),
  /** How often each chest kind was drawn today; missing reads 0. */
  chestRes: daily(numbers()),
  /** Never read or written. */
  chest0: kept(list<never>()),
  /** Never read or written. */
  chest1: kept(list<never>()),
  /** Generator seed of each chest group (0 map chest, 1 dispatch chest), drawn anew each day. */
  chestSeed: kept(tuple<[mapChest: number, dispatchChest: number]>(0, 0)),
  /** Ids of items with a daily cap gained today; parallel to `limNums`. */
  limIds: daily(numbers()),
  /** Amount gained today of the item at the same position of `limIds`. */
  limNums: daily(numbers()),
  /** Pity counters of the probability rows (drops, recruits, chests, refining); missing reads 0. */
  pCounts: kept(numbers()),
  /** Current level of the coin, guard and abyss challenges. */
  chLv: kept(numbers(0, 0, 0)),
  /** Current floor of each of the four towers. */
  chTowerLv: kept(numbers(0, 0, 0, 0)),
  /** The abyss ability drawn for each floor. 0 is an ability, too. */
  chAbility: kept(numbers()),
  /** Best clear time in seconds of the current abyss level (0 none). */
  chAbTime: kept(number(0)),
  /** Highest abyss level whose first-clear rewards wait to be granted again (-1 none pending, -2 not yet decided). */
  chAbAward: passive(kept(number(-2))),
  /** Abyss exchange-shop purchases this week, by shop item. */
  chBuy: weekly(packed(8)),
  /** Boss exchange-shop purchases this week, by shop item. */
  chBuy2: weekly(packed(8)),
  /** Best daily-boss damage of `chBossDay`. */
  chBossDmg: kept(number(0)),
  /** Extra daily-boss attempts on `chBossDay`. */
  chBossExNum: kept(number(0)),
  /** The day to which the two fields above belong. */
  chBossDay: kept(number(-1)),
  /** Story challenges cleared, by story. */
  chStory: kept(packed(1)),
  /** The ticket of a run whose first stage has not stood yet: its kind and id. The next start gives it back. */
  heldTicket: kept(tuple<[] | [type: GD.ResType, id: number]>()),
  /** Seconds of idle camp played today. */
  campToday: daily(number(0)),
  /** Seconds of efficient camp left. */
  campEfficient: kept(number(0)),
  /** Seconds of automatic maze movement left. */
  campMaze: kept(number(0)),
  /** Warehouse level, 0 until built (raises the caps of meat, wood and crystal). */
  wareHouseLv: kept(number(0)),
  /** Levels of the three producers (wood, crystal, coin). */
  afkLv: kept(numbers(1, 1, 1)),
  /** Time from which each producer accumulates (-1 not built). */
  afkTime: kept(times('milliseconds', -1, -1, -1)),
  /** Forge level. */
  forgeLv: kept(number(1)),
  /** Magic workshop level. */
  magicLv: kept(number(1)),
  /** Number of open ashram slots. */
  ashramLv: kept(number(1)),
  /** Hero in each ashram slot (-1 empty). */
  ashramHero: kept(numbers(-1, -1, -1, -1)),
  /** Time from which each slot accumulates (-1 unset). */
  ashramTime: kept(times('milliseconds', -1, -1, -1, -1)),
  /** Persistent flags of the event scripts; the script interpreter works on this very list. */
  events: passive(kept(numbers())),
  /** Talents learnt on the top track. */
  talTop: kept(number(0)),
  /** Talents learnt on the bottom track. */
  talBom: kept(number(0)),
  /** Advanced talents unlocked, by `TalentAdvData` key. */
  talAdv: kept(packed(1)),
  /** Team selection as older records kept it; source of preset 0. */
  heroAct: kept(rows<number[]>([], [], [], [])),
  /** Team presets; a preset that is missing or null is created as [[10], [], [], []]. */
  heroActEx: kept(optional(groups<HeroTeams | null>())),
  /** Hero levels; 0 (or missing) means the hero is not owned. */
  heroLv: guarded(numbers()),
  /** Hero pieces (the hero's experience); missing reads 0. */
  heroExp: guarded(numbers()),
  /** Gear in the hero's first slot (-1 none). */
  heroEqp0: kept(numbers()),
  /** Gear in the hero's second slot (-1 none). */
  heroEqp1: kept(numbers()),
  /** Relic levels (-1 or missing: not owned). */
  remainsLv: guarded(numbers(-1, -1, -1, -1, -1)),
  /** Hero that wears each relic (-1 none). */
  remainsHero: kept(numbers(-1, -1, -1, -1, -1)),
  /** Relic equipment set into each relic (-1 empty). */
  remainsEqp: kept(rows<number[]>([], [], [], [], [])),
  /** Tree equipment in the eight tree slots (-1 empty). */
  treeEqp: kept(numbers()),
  /** Enhancement level of each tree equipment. */
  treeEqpLvE: kept(map<number>()),
  /** Blessed refines that are paid for and wait for the player's choice, by "u" and the piece's uuid. */
  blessings: kept(map<Blessing>()),
  /** Bag capacity bought above the design limits. */
  exCap: kept(numbers(0, 0, 0)),
  /** Multiplier of the hero pub's next recruit. */
  pubTimes: kept(number(1)),
  /** Same, for the up pub. */
  pubUpTimes: kept(number(1)),
  /** Same, for the weapon pub. */
  pubWTimes: kept(number(1)),
  /** When the hero pub's offers refresh next (-1 never rolled). */
  pubTime: passive(kept(time(-1))),
  /** Same, for the up pub. */
  pubUpTime: passive(kept(time(-1))),
  /** Same, for the weapon pub. */
  pubWTime: passive(kept(time(-1))),
  /** Offers of the hero pub (-1: no offer). */
  pubHero: passive(kept(rows<PubOffer>([-1, 0, 1], [-1, 0, 1], [-1, 0, 1]))),
  /** Offers of the up pub. */
  pubUpHero: passive(kept(rows<PubOffer>([-1, 0, 1], [-1, 0, 1], [-1, 0, 1]))),
  /** Offers of the weapon pub. */
  pubWeapon: passive(kept(rows<PubWeaponOffer>([-1, 0, 1, 0], [-1, 0, 1, 0], [-1, 0, 1, 0]))),
  /** Rarity of the hero pub's next bonus offer (alternates between 2 and 3). */
  pubBonus: passive(kept(number(2))),
  /** Same, for the up pub. */
  pubUpBonus: passive(kept(number(2))),
  /** Same, for the weapon pub. */
  pubWBonus: passive(kept(number(2))),
  /** Progress of the hero pub towards its next bonus offer. */
  pubCount: passive(kept(number(0))),
  /** Same, for the up pub. */
  pubUpCount: passive(kept(number(0))),
  /** Same, for the weapon pub. */
  pubWCount: passive(kept(number(0))),
  /** Ad refreshes of the hero pub left today; refilled each day. */
  pubAdCount: kept(number(0)),
  /** Same, for the up pub. */
  pubUpAdCount: kept(number(0)),
  /** Same, for the weapon pub. */
  pubWAdCount: kept(number(0)),
  /** Normal hero pub: position in the scripted offer list (in triples), and beyond it the number of draws. */
  pubTotalCount: kept(number(0)),
  /** All recruits of the up pub. */
  pubUpTotalCount: kept(number(0)),
  /** Pub-shop purchases this week, by shop item. */
  pubBuy: weekly(packed(8)),
  /** Hero-pub refreshes today that offered a top-rarity hero. */
  pubOToday: passive(daily(number(0))),
  /** The main quest of every world and difficulty. */
  mainTaskArr: kept(
    groups<[task: number, progress: number][]>([
      [0, 0],
      [0, 0],
    ]),
  ),
  /** Daily task counters (-1 once claimed). */
  dailyTask: daily(numbers()),
  /** Weekly task counters (-1 once claimed). */
  weeklyTask: weekly(numbers()),
  /** An account-ownership mark (`battle/hud/accountMarks.ts`). */
  hourlyTaskR: passive(kept(text())),
  /** Daily activity chests claimed, by chest group. */
  dailyTaskR: daily(packed(1)),
  /** Weekly activity chests claimed, by chest group. */
  weeklyTaskR: weekly(packed(1)),
  /** Bounties on the board (-1 empty). */
  bountyTask: passive(kept(numbers())),
  /** Start of the current six-hour block of the bounty board. */
  bountyTime: passive(kept(time(0))),
  /** Slot of the accepted bounty (-1 none). */
  bountyCur: kept(number(-1)),
  /** Progress of the accepted bounty. */
  bountyProgress: kept(number(0)),
  /** Bounties completed today. */
  bountyComplete: daily(number(0)),
  /** Ad refreshes of the bounty board today. */
  bountyAd: daily(number(0)),
  /** First reward of each bounty. */
  bountyAward: passive(kept(rows<ResTuple | null>())),
  /** Second reward of each bounty. */
  bountyAward2: passive(kept(rows<ResTuple | null>())),
  /** Unlocked functions. */
  unlockFunc: passive(kept(numbers<GD.FuncId>())),
  /** Days of the older sign-in; 0.5 more once today's is taken. */
  signIn1: kept(number(0)),
  /** Monthly sign-in: by "y2026" and "m12" a mark for each day, 1 signed, 2 signed later. */
  signInMon: kept(map<Record<string, number[]>>()),
  /** Signed in the monthly sign-in today. */
  t_signInM: daily(flag(false)),
  /** Never read or written. */
  piggybankLv: kept(number(0)),
  /** Never read or written. */
  piggybankRate: kept(number(0)),
  /** Key of the current battle-pass season. */
  battlePass: kept(number(0)),
  /** Set to 1 at each season end; nothing reads it. */
  battlePassB: kept(number(0)),
  /** An account-ownership mark (`battle/hud/accountMarks.ts`). */
  battlePassM0: passive(kept(text())),
  /** Free-track rewards claimed, by pass level. */
  battlePassR0: seasonal(packed(1), 'battlePass'),
  /** Paid-track rewards claimed, by pass level. */
  battlePassR1: seasonal(packed(1), 'battlePass'),
  /** A one-time compensation of the raised paid-pass rewards is due (set by the migration). */
  tagBpr: kept(flag(false)),
  /** Shop purchases today; each day all become 0, and the list keeps its length. */
  shopResCount: kept(numbers()),
  /** Diamond packs bought at least once, by diamond pack. */
  diamondBuy: kept(packed(1)),
  /** Rewarded ads watched in total. */
  adCount: kept(number(0)),
  /** 1 once the one-time ad-free trial was taken. */
  adTry: kept(bit(0)),
  /** The ids of the latest orders whose goods were granted. */
  deliveredOrders: kept(list<string>()),
  /** Payments made. */
  chargeCount: kept(number(0)),
  /** Money paid in total. */
  totalCharge: kept(number(0)),
  /** Money paid in the current gift-pass season. */
  curCharge: seasonal(number(0), 'giftPass'),
  /** Never read or written. */
  firstCharge: kept(number(0)),
  /** Money paid today. */
  dayCharge: daily(number(0)),
  /** Cumulative-charge reward level claimed. */
  tcLv: seasonal(number(0), 'giftPass'),
  /** 1 once the side-bar entrance gift was taken. */
  eg: kept(bit(0)),
  /** First-charge gift: days claimed, then days unlocked (at most 3). */
  fg: kept(packed(4)),
  /** First-discount gifts: the same two numbers for each. */
  fdg: kept(packed(4)),
  /** The first-discount offer opens by itself. */
  fdgAutoOpen: passive(kept(flag(true))),
  /** First-pay gift: the same two numbers. */
  fpay: passive(kept(packed(4))),
  /** Better first-pay gifts taken. */
  fpayAdvanced: kept(list(false, false)),
  /** The first-pay offer opens by itself. */
  fpayAutoOpen: passive(kept(flag(true))),
  /** Daily charge-gift purchases today, by gift. */
  cgDaily: daily(packed(4)),
  /** Weekly charge-gift purchases this week, by gift. */
  cgWeekly: weekly(packed(4)),
  /** Limited charge gifts bought, by gift. */
  cgLimit: kept(packed(1)),
  /** New-player charge gifts bought, by gift. */
  cgNew: kept(packed(1)),
  /** Diamonds spent in total; the client never reads it. */
  dc: kept(number(0)),
  /** Windows of limited packs of kinds 0 and 5. */
  lpTag0: passive(kept(times<LimitPackWindowSlot>('deviceMinutes'))),
  /** Windows of limited packs of kind 1. */
  lpTag1: passive(kept(times<LimitPackWindowSlot>('deviceMinutes'))),
  /** Windows of limited packs of kind 2. */
  lpTag2: passive(kept(times<LimitPackWindowSlot>('deviceMinutes'))),
  /** Version of the dispatch data; 0 until the one-time reset of older dispatch data has run. */
  afkV: passive(kept(number(0))),
  /** Index of the highest unlocked dispatch slot (0: one slot). */
  afkIndex: kept(number(0)),
  /** Dispatched hero per slot (-1 empty). */
  afkIdArr: kept(numbers()),
  /** When each dispatch started. */
  afkTimeArr: kept(times('milliseconds')),
  /** One-time compensations granted, by `Compensate` value. */
  compensate: passive(kept(packed(1))),
  /** Time spent in the game. */
  onlineSec: passive(kept(number(0))),
  /** Highest team power reached. */
  powerMax: passive(kept(number(0))),
  /** Coins gained in total, counted as asked for, before caps. */
  t_coin: kept(number(0)),
  /** Diamonds gained in total, counted as asked for, before caps. */
  t_diamond: kept(number(0)),
  /** Red crystals gained in total, counted as asked for, before caps. */
  t_cr4: kept(number(0)),
  /** Abyss exchange coins gained in total, counted as asked for, before caps. */
  t_abCoin: kept(number(0)),
  /** Best floor of each tower. */
  chTowerLvMax: kept(numbers(0, 0, 0, 0)),
  /** Best level of each challenge. */
  chLvMax: kept(numbers(0, 0, 0)),
  /** Chests opened in total. */
  t_chest: kept(number(0)),
  /** Wood collections harvested in total. */
  t_wood: kept(number(0)),
  /** Mine collections harvested in total. */
  t_mine: kept(number(0)),
  /** Common enemies defeated in total. */
  t_minion: kept(number(0)),
  /** Elite enemies defeated in total. */
  t_elite: kept(number(0)),
  /** Bosses defeated in total. */
  t_boss: kept(number(0)),
  /** First-gold mark. */
  hasFirstGold: kept(bit(0)),
  /** Share-offer mark. */
  hasShow20Share: kept(bit(0)),
  /** Gift-pass rewards claimed on track 0, by gift-pass level. */
  giftRF0: seasonal(packed(1), 'giftPass'),
  /** Same, track 1, by gift-pass level. */
  giftRF1: seasonal(packed(1), 'giftPass'),
  /** Same, track 2, by gift-pass level. */
  giftRF2: seasonal(packed(1), 'giftPass'),
  /** Version of the gift-pass season the gift fields belong to. */
  giftV: kept(number(0)),
  /** Gift-pass daily task counters. */
  giftDaily: daily(numbers(), 'giftPass'),
  /** Gift-pass weekly task counters. */
  giftWeekly: weekly(numbers(), 'giftPass'),
  /** Growth-fund rewards claimed: a text for each track, with 1 bit for each reward id. */
  funds: kept(list<HexStrField>()),
  /** The growth fund's reward adjustment is done. */
  rewardAdjust: passive(kept(bit(0))),
  /** Recruit-fund rewards claimed: a text for each track, with 1 bit for each reward id. */
  fundRec: seasonal(list<HexStrField>(), 'recruitFund'),
  /** Version of the recruit-fund season. */
  fundRecV: kept(number(0)),
  /** Recruits counted for the recruit fund. */
  fundRecCount: seasonal(number(0), 'recruitFund'),
  /** What earlier seasons have brought, by kind and number, such as "giftPass 7"; `season/seasons.ts` explains it. */
  pastSeasons: passive(kept(map<PastSeason>())),
  /** Heroes on each expedition slot (-1 empty), by world. */
  expedId: passive(kept(rows<number[] | null>())),
  /** When each world's expedition started (0 none). */
  expedSec: kept(times('seconds')),
  /** Index of the hero-team preset in use. */
  preTeam: kept(number(0)),
  /** Daily optional gifts opened today. */
  dailyOp: daily(map<1>()),
  /** Bingo grid of the dated activity. */
  actBgGrid: passive(seasonal(numbers(), 'festival')),
  /** Bingo rewards taken. */
  actBgReward: passive(seasonal(numbers(), 'festival')),
  /** Activity progress. */
  actPro: seasonal(number(0), 'festival'),
  /** Grid resets today. */
  actResetCount: daily(number(0), 'festival'),
  /** Bingo games today. */
  actGameCount: daily(number(0), 'festival'),
  /** Activity gift purchases; entry 0 counts per day. */
  actGiftCount: seasonal(numbers(), 'festival'),
  /** Activity drops today. */
  actDropCount: daily(number(0), 'festival'),
  /** The activity these fields belong to. */
  actId: kept(number(0)),
  /** Last visit of the idle workshop (-1 never). */
  timeTag: kept(time(-1)),
  /** Workshop coin balance. */
  glooCoin: kept(tuple<WorkshopCoinAmount>(500, 0)),
  /** Income per second of each workshop. */
  coinPerSec: kept(rows<WorkshopCoinAmount>([0, 0], [0, 0], [0, 0])),
  /** Coins waiting in the courier box. */
  boxCoin: kept(tuple<WorkshopCoinAmount>(0, 0)),
  /** Factory level of each workshop. */
  workshopLv: kept(numbers(1, 1, 1)),
  /** Production lines open in each workshop. */
  worklineNumArr: kept(numbers(1, 0, 0)),
  /** Places open in each workshop. */
  workplaceNumArr: kept(numbers(0, 0, 0)),
  /** The workshop places. */
  workPlaceDataArr: kept(list<WorkPlaceState | null>(...Array(36).fill(null))),
  /** New-server sign-in day (finished above 7); 0.5 more once today's is taken. */
  nsSignIn: kept(number(0)),
  /** New-server payback day (finished above 14); 0.5 more once today's is taken. */
  nsPaybackDay: kept(number(0)),
  /** Day of the thirty-day new-server event (-1 not started; finished above 29). */
  nsDay: passive(kept(number(-1))),
  /** New-server bounty rewards claimed, by bounty id. */
  nsBountyReward: kept(packed(1)),
  /** New-server bounty counters (-1 once claimed). */
  nsBountyCount: kept(numbers()),
  /** New-server gift purchases left per gift. */
  nsGiftCount: passive(kept(numbers())),
  /** Invitation rewards claimed. */
  inviteProgress: kept(number(0)),
  /** Extra invitation reward: 0 not bound to an inviter, 1 bound and not yet taken, -1 taken or no longer possible. */
  inviteExtra: kept(number(0)),
  /** The ids of the latest mails whose attachments were granted. */
  claimedMails: kept(numbers()),
  /** The gift codes that have paid, in upper case. The server reads this list too. */
  claimedCodes: kept(list<string>()),
  /** Community rewards taken. */
  communityReward: kept(list(false, false)),
  /** Exploration maps whose progress reached 100. */
  exploredMap: passive(kept(numbers())),
  /** Exploration entries with the values recorded for each (defeated enemy ids for boss entries). */
  exploredEntry: passive(kept(numbersById())),
  /** By exploration map id: its completion reward was taken. */
  exploredReward: kept(list<boolean>()),
  /** Online, where this copy of the record comes from; `saving/lineage.ts` explains it. */
  lineage: kept(rows<Lineage[number]>()),
} satisfies Record<string, Field>;

type Schema = typeof schema;

/** The player's record. */
export type GameRecord = RecordOf<Schema>;

/** The names of the fields whose lines have something in common, such as a width. */
export type FieldsWith<Property> = {
  [Name in keyof Schema]: Schema[Name] extends Property ? Name : never;
}[keyof Schema];

/** The names of all fields, in the order in which they are stored. */
export const fieldNames = Object.keys(schema) as (keyof Schema)[];
