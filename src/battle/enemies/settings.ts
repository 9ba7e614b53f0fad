import { DbHelper } from '../../base/data/DbHelper.ts';
import { resetOnRestart } from '../../engine/index.ts';

/** The design constants of enemies. */
export const settings = resetOnRestart({
  aggroRadius: 300,
  /** An enemy turns back when it is farther from home than this. */
  leashRadius: 600,
  /** A returning enemy has arrived within this distance. */
  homeRadius: 75,
  /** Of its usual speed. */
  returnSpeedPercent: 200,
  /** The level bounds that select the gear it drops. */
  levelBounds: [] as readonly number[],
});

export function readSettings(): void {
  settings.aggroRadius = DbHelper.getConstNumber('ENEMY_ACTIVITY_R');
  settings.leashRadius = DbHelper.getConstNumber('ENEMY_MAX_R');
  settings.homeRadius = DbHelper.getConstNumber('ENEMY_MIN_R');
  settings.returnSpeedPercent = DbHelper.getConstNumber('ENEMY_BACK_SPD_PER');
  settings.levelBounds = DbHelper.getConstArray('EMY_LV');
}
