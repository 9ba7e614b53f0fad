// The game in Node, as tests, the bot and balance runs play it.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { GD } from '../../src/base/define/GD.ts';
import { game } from '../../src/battle/running.ts';
import { census } from '../../src/dev/census.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { type Fight, startFight } from '../fight.ts';
import { startGame } from '../game.ts';
import { EndlessFight, USUAL_FIGHT } from './EndlessFight.ts';
import type { Figure } from './Figure.ts';
import { quantile } from './quantile.ts';
import { TOUR, TRAVELLERS } from './tour.ts';

const MINUTE = 60;
const ROUNDS = 3;
/** Seconds after which drops, summons, buffs and speech are over. */
const SETTLING = 45;
const MAP_CHANGES = 50;
/** Compiled code and the record's statistics go on growing a little. */
const HEAP_ALLOWANCE_MB = 3;

/** How many times faster than real time something plays. The first round only warms up. */
async function speedOf(player: Pick<Fight, 'play'>): Promise<number> {
  const speeds: number[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const start = performance.now();
    await player.play(MINUTE);
    speeds.push((1000 * MINUTE) / (performance.now() - start));
  }
  return quantile(speeds.slice(1), 0.5);
}

export async function measureHeadless(): Promise<Figure[]> {
  const town = await speedOf(await startFight(TRAVELLERS));
  const usual = await speedOf(await EndlessFight.start(startGame(), USUAL_FIGHT));
  const largest = await speedOf(await EndlessFight.start(startGame()));
  return [
    { name: 'The town against real time', value: town, unit: '×' },
    { name: '5 heroes against 8 foes', value: usual, unit: '×' },
    { name: '10 heroes against 35 foes', value: largest, unit: '×' },
  ];
}

async function takeStock(fight: Fight) {
  await fight.play(SETTLING);
  setFlagsFromString('--expose-gc');
  runInNewContext('gc')();
  return { ...census(fight.run), heap: process.memoryUsage().heapUsed / 1e6 };
}

type Stock = Awaited<ReturnType<typeof takeStock>>;

const growth = (when: string, before: Stock, after: Stock): Figure[] => [
  ...(['nodes', 'bodies', 'subscriptions'] as const).map((kind) => ({
    name: `More ${kind} ${when}`,
    value: after[kind] - before[kind],
    unit: '',
    atMost: 0,
  })),
  { name: `More heap ${when}`, value: after.heap - before.heap, unit: 'MB', atMost: HEAP_ALLOWANCE_MB },
];

const LATE_LEVEL = 99;

async function measureLongFight(): Promise<Figure[]> {
  const endless = await EndlessFight.start(startGame());
  // Otherwise the levels that the fight brings would add buttons to the display.
  GRecord.setUserLv(LATE_LEVEL, false);
  for (const func of Object.values(GD.FuncId)) GRecord.unlockFunc(func, false);
  const fightFor = async (minutes: number) => {
    await endless.play(minutes * MINUTE);
    for (const foe of endless.fight.foes) foe.remove();
    return takeStock(endless.fight);
  };
  return growth('after 30 minutes than after 5', await fightFor(5), await fightFor(25));
}

async function measureMapChanges(): Promise<Figure[]> {
  const fight = await startFight(TRAVELLERS);
  const travel = async (changes: number) => {
    // Counted from the end, so that the last change leads home.
    for (let left = changes; left > 0; left--) {
      game.changeMap(TOUR[TOUR.length - 1 - ((left - 1) % TOUR.length)]);
      await fight.transition();
      await fight.play(1);
    }
    return takeStock(fight);
  };
  // What a map has loaded stays loaded, so the first tour does not count.
  return growth(`after ${MAP_CHANGES} changes of map`, await travel(TOUR.length), await travel(MAP_CHANGES));
}

export const measureLeaks = async (): Promise<Figure[]> => [
  ...(await measureLongFight()),
  ...(await measureMapChanges()),
];
