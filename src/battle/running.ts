// The running battle. This module imports types only, so everything in the battle can import it without a cycle.
import type { GameManager } from './director/GameManager.ts';
import type { HeroManager } from './heroes/HeroManager.ts';

/** The town. */
export const MAIN_MAP_ID = 1000;
/** The developers' test map. */
export const TEST_MAP_ID = 899;
/** Seconds of idle camp allowed per day. */
export const CAMP_MAX_TIME = 3600;

/**
 * The director and the team's leader. They are typed as present because whatever lives on a map can rely on them. They
 * are null outside the game scene, so code that can run there (screens, `onDestroy`, the end of a load) asks
 * `isBattleRunning` first.
 */
export let game: GameManager = null!;
export let heroMgr: HeroManager = null!;

/** Whether there is a director, a map and a leader. */
export const isBattleRunning = (): boolean => Boolean(game?.curMap && heroMgr);

/** Whether the team has fallen on a field map and the player decides how it goes on. */
export const isTeamDown = (): boolean => game?.map?.isLose === true;

/** The same, also while the team is on a run, in its camp or between two maps. */
export const isTeamAway = (): boolean =>
  isTeamDown() || Boolean(game && (game.run || game.isCamp || game.isTravelling));

/** A new director begins without a leader. */
export function setGame(director: GameManager | null): void {
  game = director!;
  if (director) setHeroMgr(null);
}

export function setHeroMgr(leader: HeroManager | null): void {
  heroMgr = leader!;
}
