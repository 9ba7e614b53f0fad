import type { GD } from '../base/define/GD.ts';
import type {
  Blessing,
  CardState,
  DailyUnlockPair,
  EquipEntry,
  ExWeaponEntry,
  HalfStepDayCounter,
  HeroTeams,
  HexStrField,
  LimitPackWindowSlot,
  MonthlySignInMap,
  PubOffer,
  PubWeaponOffer,
  ResTuple,
  WorkPlaceState,
  WorkshopCoinAmount,
} from './shapes.ts';

/**
 * What a player has ever earned, in the order in which it is stored. Lists by id read as 0 where they end, unless a
 * comment says otherwise. Days are date tags (20261231), times are milliseconds of the server's clock.
 */
export interface GameRecord {
  /** 1 until the first loading of the game scene completes. */
  isNew: 0 | 1;
  /** Client game version that last migrated the record. */
  version: number;
  /** Day of the first load; 20000101 or less means not yet set. */
  firstLogin: number;
  /** Day of the last daily reset. */
  dateTag: number;
  /** Number of days with a login. */
  lDay: number;
  /** Consecutive login days. */
  lcDay: number;
  /** A time stamp that has a getter and a setter and no writer. */
  iEnTag: number;
  /** Player level (the level of the player's hero team). */
  iLv: number;
  /** Current world. */
  world: number;
  /** Chosen difficulty (world level, 0 to 9) per world; missing reads 0. */
  difficulty: number[];
  /** Highest difficulty of world 0 as older records kept it; read only as a floor for world 0. */
  diffMax: number;
  /** Highest difficulty opened per world; missing reads 0. */
  diffMaxs: number[];
  /** Progress of the task that clears the current difficulty. */
  diffTask: number;
  /** World-level rewards claimed; 1 bit each, by 10 × world + difficulty. */
  diffAwards: HexStrField;
  /** Account-ownership mark. */
  diffFlag: string;
  /** Item counts; missing reads 0. */
  resItem: number[];
  /** Expiry time of each timed item; timed item 0 is the ad-free time. */
  resTime: number[];
  /** Privilege cards: days left (-1 never ends), 1 once today's reward was taken. */
  resCard: CardState[];
  /** Never written; only part of the bag screen's change mark. */
  resDailyGift: never[];
  /** Gear in the bag. */
  resEqp: EquipEntry[];
  /** Tree equipment in the bag. */
  resTreeEqp: EquipEntry[];
  /** Relic equipment in the bag. */
  resRemainsEqp: EquipEntry[];
  /** Exclusive weapons owned, one entry per weapon. */
  exWeapon: ExWeaponEntry[];
  /** Uuids of locked gear. */
  eqpLock: HexStrField;
  /** Uuids of locked tree equipment. */
  treeEqpLock: HexStrField;
  /** Uuids of locked relic equipment. */
  remainsEqpLock: HexStrField;
  /** Map items owned (keys to maps); missing reads 0. */
  resMap: number[];
  /** Interactive objects opened; 1 bit each, by `InteractData` key. */
  iaOpen: HexStrField;
  /** Resources put into interactive objects so far. */
  iaPut: number[][];
  /** The portable gate the player placed: map and whole-number position. */
  iaGate: [] | [mapId: number, x: number, y: number];
  /** Chests opened today. */
  chestToday: number;
  /** When the chests refresh next. */
  chestTime: number;
  /** How often each chest kind was drawn today; missing reads 0. */
  chestRes: number[];
  /** Never read or written. */
  chest0: never[];
  /** Never read or written. */
  chest1: never[];
  /** Generator seed of each chest group (0 map chest, 1 dispatch chest) for the day. */
  chestSeed: [mapChest: number, dispatchChest: number];
  /** Ids of items with a daily cap gained today; parallel to `limNums`. */
  limIds: number[];
  /** Amount gained today of the item at the same position of `limIds`. */
  limNums: number[];
  /** Pity counters of the probability rows (drops, recruits, chests, refining); missing reads 0. */
  pCounts: number[];
  /** Current level of the coin, guard and abyss challenges. */
  chLv: number[];
  /** Current floor of each of the four towers. */
  chTowerLv: number[];
  /** Abyss abilities drawn (0 unset). */
  chAbility: number[];
  /** Best clear time in seconds of the current abyss level (0 none). */
  chAbTime: number;
  /** Highest abyss level whose first-clear rewards wait to be granted again (-1 none pending, -2 not yet decided). */
  chAbAward: number;
  /** Abyss exchange-shop purchases this week; 8 bit each, by shop item. */
  chBuy: HexStrField;
  /** Boss exchange-shop purchases this week; 8 bit each, by shop item. */
  chBuy2: HexStrField;
  /** Best daily-boss damage of `chBossDay`. */
  chBossDmg: number;
  /** Extra daily-boss attempts on `chBossDay`. */
  chBossExNum: number;
  /** The day to which the two fields above belong. */
  chBossDay: number;
  /** Story challenges cleared; 1 bit each, by story. */
  chStory: HexStrField;
  /** Seconds of idle camp played today. */
  campToday: number;
  /** Seconds of efficient camp left. */
  campEfficient: number;
  /** Seconds of automatic maze movement left. */
  campMaze: number;
  /** Warehouse level, 0 until built (raises the caps of meat, wood and crystal). */
  wareHouseLv: number;
  /** Levels of the three producers (wood, crystal, coin). */
  afkLv: number[];
  /** Time from which each producer accumulates (-1 not built). */
  afkTime: number[];
  /** Forge level. */
  forgeLv: number;
  /** Magic workshop level. */
  magicLv: number;
  /** Number of open ashram slots. */
  ashramLv: number;
  /** Hero in each ashram slot (-1 empty). */
  ashramHero: number[];
  /** Time from which each slot accumulates (-1 unset). */
  ashramTime: number[];
  /** Persistent flags of the event scripts; the script interpreter works on this very list. */
  events: number[];
  /** Talents learnt on the top track. */
  talTop: number;
  /** Talents learnt on the bottom track. */
  talBom: number;
  /** Advanced talents unlocked; 1 bit each, by `TalentAdvData` key. */
  talAdv: HexStrField;
  /** Team selection as older records kept it; source of preset 0. */
  heroAct: HeroTeams;
  /** Team presets; a preset that is missing or null is created as [[10], [], [], []]. */
  heroActEx: (HeroTeams | null)[] | null;
  /** Hero levels; 0 (or missing) means the hero is not owned. */
  heroLv: number[];
  /** Hero pieces (the hero's experience); missing reads 0. */
  heroExp: number[];
  /** Gear in the hero's first slot (-1 none). */
  heroEqp0: number[];
  /** Gear in the hero's second slot (-1 none). */
  heroEqp1: number[];
  /** Relic levels (-1 or missing: not owned). */
  remainsLv: number[];
  /** Hero that wears each relic (-1 none). */
  remainsHero: number[];
  /** Relic equipment set into each relic (-1 empty). */
  remainsEqp: number[][];
  /** Tree equipment in the eight tree slots (-1 empty). */
  treeEqp: number[];
  /** Enhancement level of each tree equipment. */
  treeEqpLvE: Record<string, number>;
  /** Blessed refines that are paid for and wait for the player's choice, by "u" and the piece's uuid. */
  blessings: Record<string, Blessing>;
  /** Bag capacity bought above the design limits. */
  exCap: number[];
  /** Multiplier of the hero pub's next recruit. */
  pubTimes: number;
  /** Same, for the up pub. */
  pubUpTimes: number;
  /** Same, for the weapon pub. */
  pubWTimes: number;
  /** When the hero pub's offers refresh next (-1 never rolled). */
  pubTime: number;
  /** Same, for the up pub. */
  pubUpTime: number;
  /** Same, for the weapon pub. */
  pubWTime: number;
  /** Offers of the hero pub (-1: no offer). */
  pubHero: PubOffer[];
  /** Offers of the up pub. */
  pubUpHero: PubOffer[];
  /** Offers of the weapon pub. */
  pubWeapon: PubWeaponOffer[];
  /** Rarity of the hero pub's next bonus offer (alternates between 2 and 3). */
  pubBonus: number;
  /** Same, for the up pub. */
  pubUpBonus: number;
  /** Same, for the weapon pub. */
  pubWBonus: number;
  /** Progress of the hero pub towards its next bonus offer. */
  pubCount: number;
  /** Same, for the up pub. */
  pubUpCount: number;
  /** Same, for the weapon pub. */
  pubWCount: number;
  /** Ad refreshes of the hero pub left today. */
  pubAdCount: number;
  /** Same, for the up pub. */
  pubUpAdCount: number;
  /** Same, for the weapon pub. */
  pubWAdCount: number;
  /** Normal hero pub: position in the scripted offer list (in triples), and beyond it the number of draws. */
  pubTotalCount: number;
  /** All recruits of the up pub. */
  pubUpTotalCount: number;
  /** Pub-shop purchases this week; 8 bit each, by shop item. */
  pubBuy: HexStrField;
  /** Hero-pub refreshes today that offered a top-rarity hero. */
  pubOToday: number;
  /** The main quest of every world and difficulty. */
  mainTaskArr: [task: number, progress: number][][];
  /** Daily task counters (-1 once claimed). */
  dailyTask: number[];
  /** Weekly task counters (-1 once claimed). */
  weeklyTask: number[];
  /** Account-ownership mark. */
  hourlyTaskR: string;
  /** Daily activity chests claimed; 1 bit each, by chest group. */
  dailyTaskR: HexStrField;
  /** Weekly activity chests claimed; 1 bit each, by chest group. */
  weeklyTaskR: HexStrField;
  /** Bounties on the board (-1 empty). */
  bountyTask: number[];
  /** Start of the current six-hour block of the bounty board. */
  bountyTime: number;
  /** Slot of the accepted bounty (-1 none). */
  bountyCur: number;
  /** Progress of the accepted bounty. */
  bountyProgress: number;
  /** Bounties completed today. */
  bountyComplete: number;
  /** Ad refreshes of the bounty board today. */
  bountyAd: number;
  /** First reward of each bounty. */
  bountyAward: (ResTuple | null)[];
  /** Second reward of each bounty. */
  bountyAward2: (ResTuple | null)[];
  /** Unlocked functions. */
  unlockFunc: GD.FuncId[];
  /** Older sign-in day counter. */
  signIn1: HalfStepDayCounter;
  /** Monthly sign-in marks. */
  signInMon: MonthlySignInMap;
  /** Signed in the monthly sign-in today. */
  t_signInM: boolean;
  /** Never read or written. */
  piggybankLv: number;
  /** Never read or written. */
  piggybankRate: number;
  /** Key of the current battle-pass season. */
  battlePass: number;
  /** Set to 1 at each season end; nothing reads it. */
  battlePassB: number;
  /** Account-ownership mark. */
  battlePassM0: string;
  /** Free-track rewards claimed; 1 bit each, by pass level. */
  battlePassR0: HexStrField;
  /** Paid-track rewards claimed; 1 bit each, by pass level. */
  battlePassR1: HexStrField;
  /** A one-time compensation of the raised paid-pass rewards is due (set by the migration). */
  tagBpr: boolean;
  /** Shop purchases today. */
  shopResCount: number[];
  /** Diamond packs bought at least once; 1 bit each, by diamond pack. */
  diamondBuy: HexStrField;
  /** Rewarded ads watched in total. */
  adCount: number;
  /** 1 once the one-time ad-free trial was taken. */
  adTry: 0 | 1;
  /** The ids of the latest orders whose goods were granted. */
  deliveredOrders: string[];
  /** Payments made. */
  chargeCount: number;
  /** Money paid in total. */
  totalCharge: number;
  /** Money paid in the current gift-pass season. */
  curCharge: number;
  /** Never read or written. */
  firstCharge: number;
  /** Money paid today. */
  dayCharge: number;
  /** Cumulative-charge reward level claimed. */
  tcLv: number;
  /** 1 once the side-bar entrance gift was taken. */
  eg: 0 | 1;
  /** First-charge gift: days claimed and days unlocked. */
  fg: DailyUnlockPair;
  /** First-discount gifts. */
  fdg: DailyUnlockPair;
  /** The first-discount offer opens by itself. */
  fdgAutoOpen: boolean;
  /** First-pay gift. */
  fpay: DailyUnlockPair;
  /** Better first-pay gifts taken. */
  fpayAdvanced: [boolean, boolean];
  /** The first-pay offer opens by itself. */
  fpayAutoOpen: boolean;
  /** Daily charge-gift purchases today; 4 bit each, by gift. */
  cgDaily: HexStrField;
  /** Weekly charge-gift purchases this week; 4 bit each, by gift. */
  cgWeekly: HexStrField;
  /** Limited charge gifts bought; 1 bit each, by gift. */
  cgLimit: HexStrField;
  /** New-player charge gifts bought; 1 bit each, by gift. */
  cgNew: HexStrField;
  /** Diamonds spent in total; the client never reads it. */
  dc: number;
  /** Windows of limited packs of kinds 0 and 5. */
  lpTag0: LimitPackWindowSlot[];
  /** Windows of limited packs of kind 1. */
  lpTag1: LimitPackWindowSlot[];
  /** Windows of limited packs of kind 2. */
  lpTag2: LimitPackWindowSlot[];
  /** Version of the dispatch data; 0 until the one-time reset of older dispatch data has run. */
  afkV: number;
  /** Index of the highest unlocked dispatch slot (0: one slot). */
  afkIndex: number;
  /** Dispatched hero per slot (-1 empty). */
  afkIdArr: number[];
  /** When each dispatch started. */
  afkTimeArr: number[];
  /** One-time compensations granted; 1 bit each, by `Compensate` value. */
  compensate: HexStrField;
  /** Time spent in the game. */
  onlineSec: number;
  /** Highest team power reached. */
  powerMax: number;
  /** Coins gained in total, counted as asked for, before caps. */
  t_coin: number;
  /** Diamonds gained in total, counted as asked for, before caps. */
  t_diamond: number;
  /** Red crystals gained in total, counted as asked for, before caps. */
  t_cr4: number;
  /** Abyss exchange coins gained in total, counted as asked for, before caps. */
  t_abCoin: number;
  /** Best floor of each tower. */
  chTowerLvMax: number[];
  /** Best level of each challenge. */
  chLvMax: number[];
  /** Chests opened in total. */
  t_chest: number;
  /** Wood collections harvested in total. */
  t_wood: number;
  /** Mine collections harvested in total. */
  t_mine: number;
  /** Common enemies defeated in total. */
  t_minion: number;
  /** Elite enemies defeated in total. */
  t_elite: number;
  /** Bosses defeated in total. */
  t_boss: number;
  /** First-gold mark. */
  hasFirstGold: 0 | 1;
  /** Share-offer mark. */
  hasShow20Share: 0 | 1;
  /** Gift-pass rewards claimed on track 0; 1 bit each, by gift-pass level. */
  giftRF0: HexStrField;
  /** Same, track 1; 1 bit each, by gift-pass level. */
  giftRF1: HexStrField;
  /** Same, track 2; 1 bit each, by gift-pass level. */
  giftRF2: HexStrField;
  /** Version of the gift-pass season the gift fields belong to. */
  giftV: number;
  /** Gift-pass daily task counters. */
  giftDaily: number[];
  /** Gift-pass weekly task counters. */
  giftWeekly: number[];
  /** Growth-fund rewards claimed; for each track 1 bit each, by reward id. */
  funds: HexStrField[];
  /** The growth fund's reward adjustment is done. */
  rewardAdjust: 0 | 1;
  /** Recruit-fund rewards claimed; for each track 1 bit each, by reward id. */
  fundRec: HexStrField[];
  /** Version of the recruit-fund season. */
  fundRecV: number;
  /** Recruits counted for the recruit fund. */
  fundRecCount: number;
  /** Heroes on each expedition slot (-1 empty), by world. */
  expedId: (number[] | null)[];
  /** When each world's expedition started (0 none). */
  expedSec: number[];
  /** Index of the hero-team preset in use. */
  preTeam: number;
  /** Daily optional gifts opened today. */
  dailyOp: Record<string, 1>;
  /** Bingo grid of the dated activity. */
  actBgGrid: number[];
  /** Bingo rewards taken. */
  actBgReward: number[];
  /** Activity progress. */
  actPro: number;
  /** Grid resets today. */
  actResetCount: number;
  /** Bingo games today. */
  actGameCount: number;
  /** Activity gift purchases; entry 0 counts per day. */
  actGiftCount: number[];
  /** Activity drops today. */
  actDropCount: number;
  /** The activity these fields belong to. */
  actId: number;
  /** Last visit of the idle workshop (-1 never). */
  timeTag: number;
  /** Workshop coin balance. */
  glooCoin: WorkshopCoinAmount;
  /** Income per second of each workshop. */
  coinPerSec: WorkshopCoinAmount[];
  /** Coins waiting in the courier box. */
  boxCoin: WorkshopCoinAmount;
  /** Factory level of each workshop. */
  workshopLv: number[];
  /** Production lines open in each workshop. */
  worklineNumArr: number[];
  /** Places open in each workshop. */
  workplaceNumArr: number[];
  /** The workshop places. */
  workPlaceDataArr: (WorkPlaceState | null)[];
  /** New-server sign-in day (finished above 7). */
  nsSignIn: HalfStepDayCounter;
  /** New-server payback day (finished above 14). */
  nsPaybackDay: HalfStepDayCounter;
  /** Day of the thirty-day new-server event (-1 not started; finished above 29). */
  nsDay: number;
  /** New-server bounty rewards claimed; 1 bit each, by bounty id. */
  nsBountyReward: HexStrField;
  /** New-server bounty counters (-1 once claimed). */
  nsBountyCount: number[];
  /** New-server gift purchases left per gift. */
  nsGiftCount: number[];
  /** Invitation rewards claimed. */
  inviteProgress: number;
  /** Extra invitation reward: 0 not bound to an inviter, 1 bound and not yet taken, -1 taken or no longer possible. */
  inviteExtra: number;
  /** The ids of the latest mails whose attachments were granted. */
  claimedMails: number[];
  /** The gift codes that have paid, in upper case. The server reads this list too. */
  claimedCodes: string[];
  /** Community rewards taken. */
  communityReward: [boolean, boolean];
  /** Exploration maps whose progress reached 100. */
  exploredMap: number[];
  /** Exploration entries with the values recorded for each (defeated enemy ids for boss entries). */
  exploredEntry: [entry: number, values: number[]][];
  /** By exploration map id: its completion reward was taken. */
  exploredReward: boolean[];
}
