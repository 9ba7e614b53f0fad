import { DictManager } from '../../base/data/DictManager.ts';
import { visualRandomInt } from '../particles/visualRandom.ts';
import { game, heroMgr } from '../running.ts';

const LINES = 5;
/** Seconds between two greetings outside the town. */
const OUTSIDE_COOLDOWN = 60;

/** Has the first hero who is alive and silent say something about the map that the team has entered. */
export function greetMap(): void {
  const hero = heroMgr.getAliveHeros().find(({ balloon }) => !balloon);
  if (!hero) return;
  if (!game.isTown) {
    if (game.outBalloonTimer > 0) return;
    game.outBalloonTimer = OUTSIDE_COOLDOWN;
  }
  const prefix = game.isTown ? 'lb_balloon_home_' : 'lb_balloon_outside_';
  hero.speak(DictManager.getString(prefix + visualRandomInt(1, LINES)));
}

export function runBalloonTimer(seconds: number): void {
  game.outBalloonTimer = Math.max(game.outBalloonTimer - seconds, 0);
}
