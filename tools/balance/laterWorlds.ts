import { range } from '../../content/tables/kit/range.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { playWorld } from './journey.ts';
import type { Clock, Player } from './Player.ts';
import { average, PACES, playMany } from './pace.ts';

const WORLDS = range(1, 10);
/** Whoever needs more hours for a world feels stuck. */
const MOST_HOURS = 12;

/** What lags behind the player's level is what a world pays too little for. */
const FIGURES: Readonly<Record<string, (player: Player) => number>> = {
  'in all': ({ seconds }) => seconds / 3600,
  level: ({ level }) => level,
  heroes: () => average(MainHeroManager.getSelectedHero().map((hero) => GRecord.getHeroLv(hero))),
  'left talents': () => DBManager.getTalentTopData(GRecord.getCurTopTal())?.level ?? 0,
  'right talents': () => DBManager.getTalentBottomData(GRecord.getCurBomTal())?.level ?? 0,
};

function playOn(player: Player): Record<string, number> {
  const seen: Record<string, number> = {};
  for (const world of WORLDS) {
    const start = player.seconds;
    playWorld(player, world);
    seen[`${world} hours`] = (player.seconds - start) / 3600;
    for (const [name, read] of Object.entries(FIGURES)) seen[`${world} ${name}`] = read(player);
  }
  return seen;
}

/** Plays on from world 1 to the last boss, without idle camps and challenges, and tells how long each world takes. */
export function printLaterWorlds(clock: Clock, print: (line: string) => void): void {
  const figure = playMany(clock, PACES.usual, playOn);
  print('\nHours of a usual player from one boss to the next, and the levels that he has reached by then');
  print(['world', 'hours', ...Object.keys(FIGURES)].map((name) => name.padStart(14)).join(''));
  for (const world of WORLDS) {
    const hours = figure(`${world} hours`);
    const columns = [hours, ...Object.keys(FIGURES).map((name) => figure(`${world} ${name}`))];
    const line = [String(world), ...columns.map((value) => value.toFixed(1))].map((text) => text.padStart(14)).join('');
    print(`${line}${hours > MOST_HOURS ? ' !' : ''}`);
  }
}
