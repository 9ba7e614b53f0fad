// Plays the first, a middle and the last step of each ladder of mazes in the real game.
import {
  burrowMap,
  deepMaze,
  ratedFloor,
  towerMaze,
  UNLIT_STREET,
  vaultMaze,
  watchMaze,
} from '../../content/tables/kit/mazes.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { game } from '../../src/battle/running.ts';
import { engine } from '../../src/engine/index.ts';
import { abyssScreen } from '../../src/modes/common/abyssScreen.ts';
import { ViewMazeHero } from '../../src/modes/guests/ViewMazeHero.ts';
import { ViewSupportHero } from '../../src/modes/guests/ViewSupportHero.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { savingOnce } from '../../src/record/saving/save.ts';
import { startFight } from '../fight.ts';
import { decide, GLANCE_SECONDS } from './realFight.ts';
import { become } from './worlds.ts';

const { ChallengeType } = GD;
const TOP_LEVEL = 100;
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
  // The last arena asks for twice the power that these teams reach.
  deep: { mode: ChallengeType.Abyss, mazes: [0, 2, 3].map(deepMaze) },
  story: { mode: ChallengeType.Story, mazes: [UNLIT_STREET] },
};

/** Makes the player a usual one whose team has about this power. */
function reachPower(power: number): void {
  let [low, level] = [0, TOP_LEVEL];
  while (level - low > 1) {
    const middle = Math.ceil((low + level) / 2);
    become(middle);
    if (MainHeroManager.getTeamPower() < power) low = middle;
    else level = middle;
  }
  become(level);
  // Power leaps with each further hero and tier of gear; the heroes' levels make up the difference.
  for (let heroLevel = level - 1; heroLevel >= 1 && MainHeroManager.getTeamPower() > 1.02 * power; heroLevel--) {
    for (const hero of MainHeroManager.getSelectedHero()) GRecord.setHeroLv(hero, heroLevel);
    MainHeroManager.calcAllProp();
  }
}

/** Declines the support hero, and takes the first hero whom the watch offers. */
function answerOffers(): void {
  engine.scene.getComponentInChildren(ViewSupportHero)?.onClickBack();
  const choice = engine.scene.getComponentInChildren(ViewMazeHero);
  choice?.cards.getComponentInChildren(choice.card.type)?.onPick();
}

/** In the Deep the floor decides the levels and the bosses. The team has drawn no abilities. */
function chooseFloor(floor: number, seed: number): void {
  const { boss1 = [], boss2 = [] } = DBManager.getChAbyssData(floor) ?? {};
  game.curChId = floor;
  abyssScreen.boss1 = boss1[seed % boss1.length] ?? -1;
  abyssScreen.boss2 = boss2[seed % boss2.length] ?? -1;
}

export interface Run {
  isWon: boolean;
  power: number;
}

/** One run with a share of the recommended power, without magic and without the support hero. */
export async function playMaze(mode: GD.ChallengeType, maze: number, share: number, seed: number): Promise<Run> {
  const prepare = () => savingOnce(() => reachPower(share * (DBManager.getMazeData(maze)?.power ?? 0)));
  const fight = await startFight({ seed, prepare });
  const power = MainHeroManager.getTeamPower();
  game.curChallenge = mode;
  if (mode === ChallengeType.Abyss) chooseFloor(ratedFloor(maze - deepMaze(0)), seed);
  game.enterMazeMap(maze);
  await fight.transition();
  for (let seconds = 0; !game.curMap.isOver && seconds < LONGEST_RUN; seconds += GLANCE_SECONDS) {
    answerOffers();
    fight.steer(decide(fight));
    await fight.play(GLANCE_SECONDS);
  }
  return { isWon: game.curMap.isWin, power };
}
