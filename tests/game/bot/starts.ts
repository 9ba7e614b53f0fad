// The states of the game from which the walker sets out.
import { GD } from '../../../src/base/define/GD.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { seeded } from '../../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { bootGame } from '../../../tools/game.ts';
import { dive, settleIn } from './abyss.ts';
import { Bot } from './Bot.ts';
import { openMode, startChallenge } from './challenges.ts';
import { visit } from './errands.ts';
import { beatFoes, fall } from './happenings.ts';
import { becomeLatePlayer, payingPage } from './latePlayer.ts';
import { arrive, enterBurrow } from './travel.ts';

const { Abyss, Boss, Coin, Guard, Story, Tower } = GD.ChallengeType;
/** A Wednesday in a festival. */
const MORNING = new Date(2026, 1, 18, 9).getTime();
const FIELD = 3;
const FIRST_LESSON = 6;
const LAST_LESSON = 59;

type Step = (bot: Bot) => Promise<void>;

// --- whose game it is

const PLAYERS: Readonly<Record<string, () => void>> = {
  rich() {},
  /** Follows the main tasks. */
  poor: () => GRecord.setMainTask(60, 0),
  /** Has every lesson before him. */
  learning() {
    for (let tag = FIRST_LESSON; tag <= LAST_LESSON; tag++) VeskScript.setEventTag(tag, 0);
    GRecord.setMainTask(30, 0);
  },
};

/** Whoever has nothing meets the hints to the sources of everything. */
function spendAll(): void {
  for (const [id, count] of gameRecord.resItem.entries()) {
    if (id !== GD.ItemId.Exp) GRecord.reduceResItem(id, count, false);
  }
}

let hasEnded = false;
const end = () => {
  hasEnded = true;
  return () => {};
};
const page = { ...payingPage, showEnd: end, reload: end };

/** Whether the player has left the game, as by logging out. */
export const hasLeft = (): boolean => hasEnded;

const records = new Map<string, ReadonlyMap<string, string>>();

async function startAs(player: string): Promise<Bot> {
  const boot = () => {
    const changes = { page, random: seeded(1), time: MORNING };
    return bootGame({ stored: records.get(player) }, changes);
  };
  if (!records.has(player)) {
    const { platform } = await boot();
    becomeLatePlayer();
    for (const maze of [0, 1, 2, 3]) GRecord.addResMap(maze, 5);
    // What is cleared can be swept.
    GRecord.addChCoinLv();
    GRecord.addChGuardLv();
    PLAYERS[player]();
    GRecord.saveGameRecord();
    records.set(player, new Map(platform.stored));
  }
  hasEnded = false;
  const bot = new Bot(await boot());
  await bot.wait(1);
  if (player !== 'learning') await bot.dismissAll();
  return bot;
}

// --- where it stands

const field: Step = async (bot) => {
  game.changeMap(FIELD);
  await arrive(bot, () => game.mapId === FIELD);
};

const fallOnField: Step = async (bot) => {
  await field(bot);
  fall();
};

const burrow: Step = async (bot) => {
  await visit(bot, ObjectId.MazeHouse);
  await enterBurrow(bot);
};

const mode =
  (type: GD.ChallengeType, enter: Step): Step =>
  async (bot) => {
    await visit(bot, ObjectId.ChallengeHall);
    await openMode(bot, type);
    await enter(bot);
  };

const RUNS: Readonly<Record<string, Step>> = {
  burrow,
  vault: mode(Coin, (bot) => startChallenge(bot, 'ViewChCoin')),
  watch: mode(Guard, (bot) => startChallenge(bot, 'ViewChGuard')),
  boss: mode(Boss, (bot) => startChallenge(bot, 'ViewChBoss')),
  story: mode(Story, (bot) => arrive(bot, () => game.isMaze)),
  tower: mode(Tower, async (bot) => {
    await bot.tap('ViewChTowerType/tower0');
    await startChallenge(bot, 'ViewChTower', { picksBest: true });
  }),
  deep: mode(Abyss, async (bot) => {
    await settleIn(bot);
    await dive(bot);
  }),
  async chain(bot) {
    await burrow(bot);
    game.run!.continuousMaze = game.run!.mazeId;
    heroMgr.autoMove = true;
  },
};

/** Plays a run to its result. */
const ended =
  (run: Step, end: () => void, result: string): Step =>
  async (bot) => {
    await run(bot);
    if (bot.sees('ViewSupportHero')) await bot.close();
    const isSettled = () => {
      if (!game.curMap.isOver && !game.isTravelling) end();
      return bot.sees(result);
    };
    await bot.until(isSettled, 60);
  };

const won = (run: string) => ended(RUNS[run], beatFoes, 'ViewMazeWin');
const lost = (run: string) => ended(RUNS[run], fall, 'ViewMazeLose');

const PLACES: Readonly<Record<string, Step>> = {
  town: async () => {},
  field,
  ...RUNS,
  'won burrow': won('burrow'),
  'won tower': won('tower'),
  'won vault': won('vault'),
  'won boss': won('boss'),
  'won deep': won('deep'),
  'won chain': won('chain'),
  'lost burrow': lost('burrow'),
  'lost deep': lost('deep'),
  async camp(bot) {
    await field(bot);
    await bot.tap('btn_camp/camp');
  },
  async revival(bot) {
    await fallOnField(bot);
    await bot.waitFor('ViewRevive/btn_give_up');
  },
  async defeat(bot) {
    game._reviveCount = 0;
    await fallOnField(bot);
    await bot.waitFor('ViewResultLose');
  },
  async chest(bot) {
    await field(bot);
    GViewTop.loadView('ViewChest', null, (view) => view.initViewChest());
    await bot.waitFor('ViewChest');
  },
};

const LESSONS = ['learning town', 'learning field'];

/** Each is a player and a place, such as "poor field". */
export const STARTS: readonly string[] = [
  ...['rich', 'poor'].flatMap((player) => Object.keys(PLACES).map((place) => `${player} ${place}`)),
  ...LESSONS,
];

/** Begins a game in one of these states. */
export async function begin(start: string): Promise<Bot> {
  if (!STARTS.includes(start)) throw new Error(`"${start}" is none of ${STARTS.join(', ')}`);
  const [player, ...place] = start.split(' ');
  const bot = await startAs(player);
  await PLACES[place.join(' ')](bot);
  if (player === 'poor') spendAll();
  return bot;
}
