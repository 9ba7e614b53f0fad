// Plays the first, a middle and the last step of each ladder of mazes in the real game.

import {
  bossMaze,
  burrowMap,
  deepMaze,
  ratedFloor,
  towerMaze,
  UNLIT_STREET,
  vaultMaze,
  watchMaze,
} from '../../content/tables/kit/mazes.ts';
import mazes from '../../content/tables/MazeData.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import type { RunContext } from '../../src/battle/director/Run.ts';
import { Enemy } from '../../src/battle/enemies/Enemy.ts';
import { game } from '../../src/battle/running.ts';
import { GameMap } from '../../src/battle/world/GameMap.ts';
import { engine } from '../../src/engine/index.ts';
import { heldBonuses, rollAbility } from '../../src/modes/abyss/heldAbilities.ts';
import { ViewMazeHero } from '../../src/modes/guests/ViewMazeHero.ts';
import { ViewSupportHero } from '../../src/modes/guests/ViewSupportHero.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { savingOnce } from '../../src/record/saving/save.ts';
import { type Fight, startFight } from '../fight.ts';
import { decide, GLANCE_SECONDS } from './realFight.ts';
import { reachPower } from './teams.ts';

const { ChallengeType } = GD;
/** A run that lasts longer is stuck, and counts as lost. */
const LONGEST_RUN = 600;

interface Ladder {
  mode: GD.ChallengeType;
  mazes: readonly number[];
}

export const LADDERS: Readonly<Record<string, Ladder>> = {
  burrows: {
    mode: ChallengeType.Null,
    mazes: [burrowMap(0, 0), burrowMap(0, 1), burrowMap(1, 2), burrowMap(4, 0), burrowMap(9, 3)],
  },
  towers: { mode: ChallengeType.Tower, mazes: [towerMaze(0, 1), towerMaze(0, 20), towerMaze(2, 25), towerMaze(0, 40)] },
  vault: { mode: ChallengeType.Coin, mazes: [0, 10, 19].map(vaultMaze) },
  watch: { mode: ChallengeType.Guard, mazes: [0, 10, 19].map(watchMaze) },
  deep: { mode: ChallengeType.Abyss, mazes: [0, 2, 4].map(deepMaze) },
  story: { mode: ChallengeType.Story, mazes: [UNLIT_STREET] },
};

const recommendedPower = (maze: number): number => mazes.rows.find(({ id }) => id === maze)?.power ?? 0;

/** Declines the support hero, and takes the first hero whom the watch offers. */
function answerOffers(): void {
  engine.scene.getComponentInChildren(ViewSupportHero)?.onClickBack();
  const choice = engine.scene.getComponentInChildren(ViewMazeHero);
  choice?.cards.getComponentInChildren(choice.card.type)?.onPick();
}

/** In the Deep the floor decides the levels and the bosses. The team has one free draw from each floor above. */
function chooseFloor(floor: number, seed: number): RunContext {
  const { boss1 = [], boss2 = [] } = DBManager.getChAbyssData(floor) ?? {};
  for (let above = 0; above < floor; above++) GRecord.setChAbility(above, rollAbility());
  return {
    curChId: floor,
    boss1: boss1[seed % boss1.length] ?? -1,
    boss2: boss2[seed % boss2.length] ?? -1,
    bonuses: heldBonuses(),
  };
}

export interface Run {
  isWon: boolean;
  power: number;
}

async function playToTheEnd(fight: Fight, maze: number, context: RunContext): Promise<void> {
  game.enterMazeMap(maze, context);
  await fight.transition();
  for (let seconds = 0; !game.curMap.isOver && seconds < LONGEST_RUN; seconds += GLANCE_SECONDS) {
    answerOffers();
    fight.steer(decide(fight));
    await fight.play(GLANCE_SECONDS);
  }
}

const startWithPower = (power: number, seed: number): Promise<Fight> =>
  startFight({ seed, prepare: () => savingOnce(() => reachPower(power)) });

/** One run with a share of the recommended power, without magic and without the support hero. */
export async function playMaze(mode: GD.ChallengeType, maze: number, share: number, seed: number): Promise<Run> {
  const fight = await startWithPower(share * recommendedPower(maze), seed);
  const power = MainHeroManager.getTeamPower();
  const floor = mode === ChallengeType.Abyss ? chooseFloor(ratedFloor(maze - deepMaze(0)), seed) : {};
  await playToTheEnd(fight, maze, { curChallenge: mode, ...floor });
  return { isWon: game.curMap.isWin, power };
}

interface BossRun {
  power: number;
  damage: number;
  /** The thresholds that the damage has reached. */
  stars: number;
  seconds: number;
}

/** One run with a horn against the boss of a day of the week. */
export async function playBoss(day: number, wantedPower: number, seed: number): Promise<BossRun> {
  const fight = await startWithPower(wantedPower, seed);
  const power = MainHeroManager.getTeamPower();
  const chDmgs = DBManager.getBossChData(day)?.chestDmgs ?? [];
  const context = { curChallenge: ChallengeType.Boss, curChId: day, curChEx: true, curChRate: 0, chDmgs };
  await playToTheEnd(fight, bossMaze(day), context);
  return { power, damage: Enemy.bossDmg, stars: game.run?.curChRate ?? 0, seconds: GameMap.mazeTime };
}
