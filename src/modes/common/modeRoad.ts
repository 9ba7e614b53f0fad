import { AD } from '../../base/define/AD.ts';
import type { Component } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Replaces a screen by the team selection. The screen stays if that does not load. */
export function pickTeam(origin: Component, team: number, enter: () => void): void {
  GViewTop.loadView(AD.CptName.ViewSelectHero, null, (selection) => {
    origin.node.destroy();
    selection.initViewSelectHero(team, enter);
  });
}
