// Firing an enemy's skills: aiming, shooting, summoning and cooldowns.
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { SkillData } from '../../base/tables/battle.ts';
import { getRandomArray } from '../../base/utils/tools/random.ts';
import { reportError } from '../../engine/index.ts';
import { BulletManager } from '../combat/BulletManager.ts';
import { VolleyType } from '../combat/kinds.ts';
import type { Role } from '../fighters/Role.ts';
import { walkablePointNear } from '../fighters/steering.ts';
import { game } from '../running.ts';
import type { Enemy } from './Enemy.ts';
import { EnemyManager } from './EnemyManager.ts';

/** Values of `aimType` with which a skill looks for another target at the moment it is fired. */
const Aim = { Farthest: 1, Weakest: 2 } as const;
/** The `type` of the skills whose uses make the special ones ready. */
const COUNTED = 0;

/** Fetches bullets and helpers ahead of the fight, so that they appear on time. */
export function loadSkills(skills: readonly SkillData[]): void {
  for (const skill of skills) {
    if (skill.sId < 0) {
      BulletManager.loadSkill(skill.id).catch(reportError);
      continue;
    }
    for (const id of skill.bulletId) {
      const row = DBManager.getSummonData(id);
      if (row) EnemyManager.loadEnemy(row.mId).catch(reportError);
    }
  }
}

/** Fires the skill of the running attack. */
export function fireSkill(enemy: Enemy): void {
  const index = enemy.curSkIdx;
  const skill = enemy.skills[index];
  enemy.curRange = skill.range;
  enemy.aimPos = otherTarget(enemy, skill)?.centerPos ?? enemy.aimPos;

  if (skill.sId >= 0) {
    const ids = skill.bltType === VolleyType.Random ? getRandomArray(skill.bulletId, 1) : skill.bulletId;
    for (const id of ids) summon(enemy, id).catch(reportError);
  } else {
    const shooter = enemy.initShooter(skill.id);
    shooter.isBase = index === 0;
    shooter.startShoot();
  }

  if (skill.type === COUNTED) enemy.skCounts = enemy.skCounts.map((count) => count + 1);
  // The cooldown of the basic attack gates every attack.
  for (const used of [index, 0]) {
    enemy.skCDs[used] = enemy.skills[used].cd;
    enemy.skCounts[used] = 0;
  }
}

function otherTarget(enemy: Enemy, { aimType, range }: SkillData): Role | null {
  if (aimType === Aim.Farthest) return enemy.getTargetFar(range);
  return aimType === Aim.Weakest ? enemy.getTargetLowHp(range) : null;
}

/** Calls the helpers of a `SummonData` row to the summoner's side. */
async function summon(summoner: Enemy, summonId: number): Promise<void> {
  const row = DBManager.getSummonData(summonId);
  if (!row) return;
  const map = game.curMap;
  for (let count = 0; count < row.num; count++) {
    const helper = await EnemyManager.addEnemyAsync(row.mId);
    if (!helper) return;
    if (!summoner.isValid || game?.curMap !== map) {
      helper.remove();
      return;
    }
    const clearOfSummoner = Math.min(summoner.hitR, row.range);
    const place = walkablePointNear(map, summoner.node, clearOfSummoner, row.range);
    helper.mapId = map.id;
    helper.life = row.life;
    helper.initStartPos(place);
    helper.initProp(summoner.lv);
    map.addFighter(helper);
    GConfig.emitEvent(GD.OnMessage.AddGameEffect, 'eft_summon', place);
  }
}
