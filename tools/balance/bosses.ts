// Plays the bosses of the worlds in the real game, each on its own map.
import { FIELD_MAPS, lairOf, powerAt } from '../../content/tables/kit/fieldMaps.ts';
import { FIGHTERS, STUMPJAW } from '../../content/tables/kit/foes.ts';
import { bossOf } from '../../content/tables/kit/mainTasks.ts';
import worlds from '../../content/tables/WorldLevelData.ts';
import { Enemy } from '../../src/battle/enemies/Enemy.ts';
import { heroMgr } from '../../src/battle/running.ts';
import { ServerTool } from '../../src/online/server/ServerTool.ts';
import { savingOnce } from '../../src/record/saving/save.ts';
import { VeskScript } from '../../src/scripts/VeskScript.ts';
import { type Fight, startFight } from '../fight.ts';
import { average } from './pace.ts';
import { decide, GLANCE_SECONDS } from './realFight.ts';
import { reachPower } from './teams.ts';

/** How far below a boss the team stands when the fight begins. */
const DISTANCE = 500;
/** A fight that lasts longer counts as lost. */
const LONGEST_FIGHT = 300;
const TRIES = 5;
/** The event tag of the words before the fight with Gloomcap. */
const CHALLENGE_TAG = 43;

interface Lair {
  boss: number;
  map: number;
  /** What the game recommends for the first win. */
  power: number;
}

const [firstLair] = FIELD_MAPS.filter(({ isLair }) => isLair);
export const LAIRS: readonly Lair[] = [
  { boss: STUMPJAW, map: firstLair.id, power: powerAt(firstLair.level) },
  ...worlds.rows
    .filter(({ id }) => id % 10 === 0)
    .map(({ world, power }) => ({ boss: bossOf(world), map: lairOf(world).id, power })),
];

/** Leaves the boss alone. All others have just been beaten on the way to it, and return in the middle of the fight. */
function clearTheWay(fight: Fight, map: number, boss: Enemy): void {
  for (const foe of fight.foes) {
    if (foe === boss) continue;
    foe.remove();
    Enemy.setRefreshTime(map, foe.mapIdx, ServerTool.secTimeStamp + foe.dbMdData.refreshCD);
  }
}

interface BossFight {
  isWon: boolean;
  seconds: number;
  /** The part of the boss's hp that is left. */
  left: number;
}

/** One fight of a usual team with a share of the recommended power, without magic. */
export async function playWorldBoss({ boss: id, map, power }: Lair, share: number, seed: number): Promise<BossFight> {
  const prepare = () => {
    savingOnce(() => reachPower(share * power));
    VeskScript.setEventTag(CHALLENGE_TAG, 1);
  };
  const fight = await startFight({ map, seed, prepare });
  const boss = fight.foes.find((foe) => foe.id === id);
  if (!boss) throw new Error(`The boss ${id} is not on map ${map}.`);
  clearTheWay(fight, map, boss);
  heroMgr.initStartPos({ x: boss.node.x, y: boss.node.y - DISTANCE });
  let seconds = 0;
  while (boss.isAlive() && heroMgr.aliveCount > 0 && seconds < LONGEST_FIGHT) {
    fight.steer(decide(fight, boss));
    await fight.play(GLANCE_SECONDS);
    seconds += GLANCE_SECONDS;
  }
  return { isWon: !boss.isAlive(), seconds, left: Math.max(0, boss.hp / boss.hpMax) };
}

/** How often a share of the recommended power wins, and how much it leaves of the boss on the average. */
async function tryOften(lair: Lair, share: number): Promise<{ wins: number; left: number }> {
  const fights: BossFight[] = [];
  for (let seed = 1; seed <= TRIES; seed++) fights.push(await playWorldBoss(lair, share, seed));
  return { wins: fights.filter(({ isWon }) => isWon).length, left: average(fights.map(({ left }) => left)) };
}

/** Fights every boss and tells which is too strong for the recommended power, and which too weak for half of it. */
export async function printBosses(print: (line: string) => void): Promise<void> {
  print(`\nBosses of the worlds, each on its own map: wins of ${TRIES}, and the hp that it had left on the average`);
  print(`${''.padEnd(15)}  recommended power       half of it`);
  for (const lair of LAIRS) {
    const { rig = '' } = FIGHTERS.find(({ id }) => id === lair.boss) ?? {};
    const full = await tryOften(lair, 1);
    const half = await tryOften(lair, 0.5);
    const verdict = full.wins <= TRIES / 2 ? 'a wall !' : half.wins >= TRIES / 2 ? 'a walkover !' : '';
    const cells = [full, half].map(({ wins, left }) => `${wins} won ${`${Math.round(100 * left)}%`.padStart(4)}`);
    print(
      `${`${lair.boss}`.padEnd(6) + rig.padEnd(9) + `${lair.power}`.padStart(7)}  ${cells.join('      ')}  ${verdict}`,
    );
  }
}
