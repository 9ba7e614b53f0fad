// The steps from a challenge's screen into its run.
import { AD } from '../../base/define/AD.ts';
import { game } from '../../battle/running.ts';
import type { Component } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Replaces a screen by the team selection. The screen stays if that does not load. */
export function pickTeam(origin: Component, team: number, enter: () => void): void {
  GViewTop.loadView(AD.CptName.ViewSelectHero, null, (selection) => {
    origin.node.destroy();
    selection.initViewSelectHero(team, enter);
  });
}

type RunContext = Pick<typeof game, 'curChallenge' | 'curChId'> &
  Partial<Pick<typeof game, 'curChTower' | 'curChRate' | 'curChEx' | 'chDmgs'>>;

/** Enters a maze with one of the player's teams. The settlement reads the context; `ticket` is an item paid in advance. */
export function startRun(mazeId: number, team: number, context: RunContext, ticket?: number): void {
  Object.assign(game, context);
  MainHeroManager.curTeam = team;
  game.changeHero();
  game.enterMazeMap(mazeId, ticket === undefined ? undefined : () => GRecord.addResItem(ticket, 1));
}
