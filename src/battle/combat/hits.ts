// What a bullet does to the fighter that it touches.
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { isValid } from '../../engine/index.ts';
import type { Enemy } from '../enemies/Enemy.ts';
import { isEnemy, isHero } from '../fighters/kinds.ts';
import type { Role } from '../fighters/Role.ts';
import type { Hero } from '../heroes/Hero.ts';
import type { Bullet } from './Bullet.ts';
import { BulletManager } from './BulletManager.ts';
import { DmgStatics } from './DmgStatics.ts';
import { damageToEnemy, extraPercent, harmfulBuffRate, helpfulBuffRate, reducedBy } from './damage.ts';

export const Outcome = { Passed: 0, Hit: 1, Dodged: 2 } as const;
export type Outcome = (typeof Outcome)[keyof typeof Outcome];

/** What readies a hero's skill, besides a buff on its target: `clearCD` of `SkillData`. */
const Trigger = { CriticalHit: -2, Dodge: -3 } as const;

/** Applies a bullet to a fighter. It passes those that it is not meant for. */
export function strike(bullet: Bullet, target: Role | null): Outcome {
  if (!target) return Outcome.Passed;
  const amount = (bullet.damage * bullet.data.per) / 100;
  const outcome = bullet.isCure ? help(bullet, target, amount) : harm(bullet, target, amount);
  const { hitEff } = bullet.data;
  if (outcome === Outcome.Hit && hitEff !== 'null') {
    GConfig.emitEvent(GD.OnMessage.AddGameEffect, hitEff, target.centerPos);
  }
  return outcome;
}

const ownerOf = ({ role }: Bullet): Role | null => (isValid(role) ? role : null);

const isMighty = (role: Role | null): boolean => isEnemy(role) && (role.isBoss || role.isElite);

function giveBuffs(bullet: Bullet, target: Role, rateOf: (buffType: number, base: number) => number, base: number) {
  for (const id of bullet.data.buff) {
    const row = DBManager.getBuffData(id);
    if (row) target.addBuff(id, rateOf(row.type, base));
  }
}

function help(bullet: Bullet, target: Role, amount: number): Outcome {
  const mate = bullet.isHero ? isHero(target) && target : isEnemy(target) && target;
  if (!mate) return Outcome.Passed;
  // With 100 in place of an attack, buffs have their plain values.
  let attack = ownerOf(bullet)?.attack ?? 100;
  if (!mate.isAlive()) {
    if (!bullet.isRevive || !isHero(mate)) return Outcome.Passed;
    mate.revive();
    mate.hp = 1;
    attack = 100;
  }
  if (amount > 0) mate.recoverHp(amount);
  giveBuffs(bullet, mate, helpfulBuffRate, attack);
  return Outcome.Hit;
}

function harm(bullet: Bullet, target: Role, amount: number): Outcome {
  if (!target.isAlive()) return Outcome.Passed;
  if (bullet.isHero) return isEnemy(target) ? harmEnemy(bullet, target, amount) : Outcome.Passed;
  if (isHero(target)) return harmHero(bullet, target, amount);
  if (target.kind !== 'building') return Outcome.Passed;
  target.reduceHp(amount);
  return Outcome.Hit;
}

function harmEnemy(bullet: Bullet, enemy: Enemy, amount: number): Outcome {
  const owner = ownerOf(bullet);
  const isCritical = JSTools.randomPer(bullet.critical);
  const damage = damageToEnemy(amount, {
    rate: BulletManager.heroDamageRate,
    extra: extraPercent(bullet.data.exPer, enemy),
    critical: isCritical ? bullet.critDmg : 100,
    boss: isHero(owner) && isMighty(enemy) ? owner.bossDmg : 0,
  });
  enemy.reduceHp(damage, GD.Color.WhiteChar, isCritical);
  if (isCritical && isHero(owner)) owner.clearSkillCD(Trigger.CriticalHit);
  if (owner) credit(owner, reducedBy(damage, enemy.dmgReduction));
  if (enemy.isAlive()) giveBuffs(bullet, enemy, harmfulBuffRate, bullet.damage);
  owner?.checkFunc(enemy, bullet.data.func);
  return Outcome.Hit;
}

function credit(owner: Role, damage: number): void {
  if (owner.kind === 'hero') DmgStatics.addHeroDmg(owner.id, damage);
  else if (owner.kind === 'relic') DmgStatics.addRelicDmg(owner.id, damage);
  else if (owner.kind === 'building') DmgStatics.addHBDmg(owner.id, damage);
  owner.absorb(damage);
}

function harmHero(bullet: Bullet, hero: Hero, amount: number): Outcome {
  if (bullet.isBase && JSTools.randomPer(hero.dodge)) {
    hero.clearSkillCD(Trigger.Dodge);
    GConfig.emitEvent(GD.OnMessage.HitNum, 'miss', hero.centerPos);
    return Outcome.Dodged;
  }
  hero.reduceHp(isMighty(ownerOf(bullet)) ? reducedBy(amount, hero.bossDmgReduction) : amount);
  if (!hero.invincible && hero.isAlive()) giveBuffs(bullet, hero, harmfulBuffRate, bullet.damage);
  return Outcome.Hit;
}
