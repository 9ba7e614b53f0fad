// The server pays for the places in two rankings: that of the Deep each week, and that of the boss each day. A run may
// end without a connection, so the game asks whether its result has arrived: soon after a submission has failed, and at
// each start.
import { GD } from '../../base/define/GD.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import type { BossTeamInfo, ChallengeRankEntry } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';

/**
 * Milliseconds. It is short because many players leave soon after a run, and the damage no longer counts on the next day.
 * While the server is down or refuses a result, the game goes on asking at this pace.
 */
const PAUSE = 30_000;

const check = resetOnRestart({ timer: 0 });

function checkLater(): void {
  check.timer ||= engine.platform.setTimer(() => {
    check.timer = 0;
    submitMissedResults();
  }, PAUSE);
}

function onSubmitted(isStored: boolean): void {
  if (!isStored) checkLater();
}

/** Submits the results of the record that the server lacks. */
export function submitMissedResults(): void {
  if (ServerTool.offline) return;
  if (GRecord.getChAbyssTime() > 0) {
    ServerTool.getUserRank((entry) => (entry ? submitMissedFloor(entry) : checkLater()));
  }
  if (GRecord.getBossChDmgMax() > 0) {
    ServerTool.getUserChallengeRank((entry) => (entry ? submitMissedDamage(entry) : checkLater()));
  }
}

/** Without a time, the record's floor was not cleared in this week. */
export function submitMissedFloor({ score, score2 = 0, monday = 0 }: ChallengeRankEntry): void {
  // In the server's time zone the new week may have begun, while the record still has the result of the old one.
  if (monday > GRecord.getDateTag()) return;
  const [level, seconds] = [GRecord.getChAbyssLv(), GRecord.getChAbyssTime()];
  const isBetter = level > score || (level === score && seconds < -score2);
  if (isBetter && seconds > 0) submitFloor(level, seconds);
}

function submitMissedDamage({ score }: ChallengeRankEntry): void {
  ServerTool.getChallengeInfo((info) => {
    if (!info) return checkLater();
    // The record keeps the damage until the player sees the next boss, which may have happened by now. An answer from
    // before midnight may come after it.
    const isToday = info.day === GRecord.getBossChDay() && ServerTool.timestamp <= info.endTime;
    const damage = GRecord.getBossChDmgMax();
    if (isToday && damage > score) submitBossDamage(damage, 0);
  });
}

/** The level is the number of cleared floors, and the seconds are those of the last one. */
export function submitFloor(level: number, seconds: number): void {
  ServerTool.submitScore(level, -seconds, '', onSubmitted);
}

/** The seconds are those of the run, or 0 if they are no longer known. */
export function submitBossDamage(damage: number, seconds: number): void {
  // By now another team may be in a tower.
  const heros = GRecord.getSelectedHero(GD.TeamId.All, GRecord.getPresetIndex());
  const power = heros.reduce((sum, hero) => sum + MainHeroManager.getPower(hero), 0);
  const team: BossTeamInfo = { heros };
  ServerTool.submitChallengeScore2(damage, power, seconds, JSON.stringify(team), onSubmitted);
}
