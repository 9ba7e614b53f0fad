// npm run balance: plays the game forward with its real tables and compares its pace with that of the design.
// npm run balance -- bosses: only fights the bosses of the worlds.
import { getRecordString, savingOnce } from '../src/record/saving/save.ts';
import { printBosses } from './balance/bosses.ts';
import { fight, foeAt, type Outcome } from './balance/fight.ts';
import { ARRIVAL, drifts, FIGHTS, MOMENTS } from './balance/figures.ts';
import { LADDERS, playBoss, playMaze, type Run } from './balance/ladders.ts';
import { printLaterWorlds } from './balance/laterWorlds.ts';
import type { Player } from './balance/Player.ts';
import { average, formatMinutes, GAMES, PACES, playMany } from './balance/pace.ts';
import { realFight } from './balance/realFight.ts';
import { startGame } from './balance/startGame.ts';
import { stocks } from './balance/stocks.ts';
import { compareWorlds } from './balance/worlds.ts';
import { runTool } from './processes.ts';

/** Percent of the time; who looks for one thing any longer is annoyed. */
const MOST_SOUGHT = 10;
/** Runs of each maze with the recommended power, and again with half of it. */
const MAZE_SEEDS = [1, 2, 3];
/** From a team that has just unlocked the boss of the day to the strongest; each should earn one star more. */
const BOSS_POWERS = [8000, 16_000, 35_000, 70_000, 140_000, 280_000, 420_000];
const print = console.log;

/** The records of the usual players when they arrive in world 1. */
const arrivals: string[] = [];

/** What a player has and can do at the end of a game, by name. */
function inspect(player: Player): Record<string, number> {
  const seen: Record<string, number> = {
    level: player.level,
    recruits: player.recruits,
    defeats: player.defeats,
    power: player.power,
  };
  for (const { what, foes, level } of FIGHTS) {
    const { seconds, lost } = fight(foes.map((foe) => foeAt(foe, level)));
    seen[`${what} seconds`] = seconds;
    seen[`${what} lost`] = 100 * lost;
  }
  for (const { name, item, has, price } of stocks()) {
    seen[`${name} left`] = has;
    seen[`${name} price`] = price;
    seen[`${name} sought`] = (100 * (player.sought.get(item) ?? 0)) / player.seconds;
  }
  return seen;
}

/** "now (designed)", with a mark when they are too far apart. */
const beside = (now: number, designed: number, show: (value: number) => string): string =>
  `${show(now).padStart(8)}${`(${show(designed)})`.padStart(9)}${drifts(now, designed) ? ' !' : '  '}`;
const whole = (value: number) => value.toFixed(0);
const percent = (value: number) => `${whole(value)}%`;

// The fights need the maps and scripts.
if (!(await runTool('tools/build.ts')).ok) process.exit(1);
const platform = await startGame();
// What the rules log about each record would hide the figures.
console.log = console.warn = console.error = () => {};
if (process.argv[2] === 'bosses') {
  await printBosses(print);
  process.exit();
}
const start = performance.now();
const quick = playMany(platform, PACES.quick, inspect);
const usual = playMany(platform, PACES.usual, (player) => {
  arrivals.push(getRecordString());
  return inspect(player);
});
const steps = savingOnce(compareWorlds);
const seconds = ((performance.now() - start) / 1000).toFixed(1);

print(
  `${2 * GAMES} games up to world 1, played in ${seconds} s. In brackets what was designed; ! is off by more than a fifth.`,
);
print(`\n${''.padEnd(24)}   quick player         usual player`);
for (const [moment, { what, ...designed }] of Object.entries(MOMENTS)) {
  print(
    what.padEnd(24),
    beside(quick(moment), designed.quick, formatMinutes),
    beside(usual(moment), designed.usual, formatMinutes),
  );
}
for (const [key, { what, ...designed }] of Object.entries(ARRIVAL)) {
  print(what.padEnd(24), beside(quick(key), designed.quick, whole), beside(usual(key), designed.usual, whole));
}
print(
  'Defeats until then'.padEnd(24),
  quick('defeats').toFixed(1).padStart(8),
  usual('defeats').toFixed(1).padStart(19),
);

print(`\nFights of a usual player at that moment, power ${whole(usual('power'))}: seconds and hp lost`);
print(`${''.padEnd(24)}   estimated                          played in the real game`);
for (const { what, foes, level, seconds, lost } of FIGHTS) {
  const played: Outcome[] = [];
  for (const [seed, record] of arrivals.entries()) played.push(await realFight({ record, foes, level, seed }));
  print(
    what.padEnd(24),
    beside(usual(`${what} seconds`), seconds, whole),
    beside(usual(`${what} lost`), lost, percent),
    whole(average(played.map((outcome) => outcome.seconds))).padStart(6),
    percent(100 * average(played.map((outcome) => outcome.lost))).padStart(6),
  );
}

print(
  '\nLeft over then, for how many of the next things that it buys, and the time spent on nothing but looking for it',
);
for (const { name } of stocks()) {
  const [left, price, sought] = [usual(`${name} left`), usual(`${name} price`), usual(`${name} sought`)];
  const times = left / price;
  const verdict = sought > MOST_SOUGHT ? 'short' : times > 10 ? 'left over' : '';
  print(
    name.padEnd(24),
    whole(left).padStart(8),
    `× ${times.toFixed(1)}`.padStart(8),
    `${whole(sought)}%`.padStart(6),
    verdict,
  );
}

printLaterWorlds(platform, print);

print(
  '\nPower with which a boss is beaten three times of four, in percent of what is recommended;\nteams are without relics, fruits and magic, which come late',
);
print('difficulty'.padEnd(10), Array.from({ length: 10 }, (_, difficulty) => String(difficulty).padStart(5)).join(''));
for (const world of new Set(steps.map((step) => step.world))) {
  const row = steps.filter((step) => step.world === world).sort((one, other) => one.difficulty - other.difficulty);
  print(
    `world ${world}`.padEnd(10),
    row.map((step) => whole((100 * step.needed) / step.recommended).padStart(5)).join(''),
  );
}

await printBosses(print);

print(`\nMazes played in the real game: wins of ${MAZE_SEEDS.length}, without magic and support hero`);
print(`${''.padEnd(14)}  recommended power         half of it`);
for (const [name, { mode, mazes }] of Object.entries(LADDERS)) {
  for (const maze of mazes) {
    const columns: string[] = [];
    for (const share of [1, 0.5]) {
      const runs: Run[] = [];
      for (const seed of MAZE_SEEDS) runs.push(await playMaze(mode, maze, share, seed));
      const wins = runs.filter(({ isWon }) => isWon).length;
      const isOff = wins > runs.length / 2 !== (share === 1);
      columns.push(`${whole(runs[0].power).padStart(12)} ${wins} won${isOff ? ' !' : '  '}`);
    }
    print(`${name} ${maze}`.padEnd(14), ...columns);
  }
}

print(
  '\nThe boss of the day, another in each row: power, damage, stars, and seconds until the team fell or time ran out',
);
for (const [day, wanted] of BOSS_POWERS.entries()) {
  const { power, damage, stars, seconds } = await playBoss(day, wanted, MAZE_SEEDS[0]);
  print(...[power, damage, stars, seconds].map((value) => whole(value).padStart(10)), stars === day + 1 ? '' : '!');
}
