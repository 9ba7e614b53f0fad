// How a hero is hurt, falls and gets up again.
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stopTweens, tween } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { reducedBy, shownAmount } from '../combat/damage.ts';
import { playFightSound } from '../effects/playFightSound.ts';
import { game } from '../running.ts';
import { BodyTag } from './BodyTag.ts';
import type { Hero } from './Hero.ts';
import { HeroAnim } from './HeroAnim.ts';
import { dismiss } from './summons.ts';

const LEAST_DAMAGE = 0.1;
const SHIELD_COLOUR = 0x00ffff;
const REVIVE_SECONDS = 30;
/** How long the last words stay, and in a maze the fallen hero. */
const TALK_SECONDS = 5;
/** After a revive the hero is protected and its skills cool down for this long. */
const RECOVERY_SECONDS = 1;

/** How a hit is shared between the shield and the hit points. */
export function splitDamage(amount: number, reductionPercent: number, shield: number) {
  const damage = Math.max(LEAST_DAMAGE, reducedBy(amount, reductionPercent));
  const toShield = Math.min(damage, shield);
  return { toShield, toHp: damage - toShield };
}

export function showDamage(hero: Hero, amount: number, colour?: number): void {
  GConfig.emitEvent(GD.OnMessage.HitNum, shownAmount(amount), hero.centerPos, colour);
}

/** Lets damage reduction and shield take their part of a hit. Returns what is left for the hit points. */
export function soften(hero: Hero, amount: number): number {
  const { toShield, toHp } = splitDamage(amount, hero.dmgReduction, hero.shieldHp);
  if (toShield > 0) {
    hero.shieldHp -= toShield;
    showDamage(hero, toShield, SHIELD_COLOUR);
  }
  return toHp;
}

/** Only the figure goes: a mate may still wake the hero. */
function setShown(hero: Hero, shown: boolean): void {
  for (const node of [hero.drawNode, hero.shadow, hero.relic?.node]) if (node) node.active = shown;
}

export function fall(hero: Hero, reviveRate: number): void {
  const { look } = hero;
  hero.stopAll();
  hero.clearBuff();
  hero.attacks.stopShooters();
  look.play(HeroAnim.DEAD);
  hero.hpBar?.hide();
  if (hero.isSummon) {
    dismiss(hero);
    return;
  }
  playFightSound('se_faint');
  hero.reviveCD = hero.reviveCDMax = REVIVE_SECONDS * reviveRate;
  look.reviveBar.active = !game.isMaze;
  look.showReviveWait(1);
  hero.changeCollider(BodyTag.Fallen);
  look.showTalk();
  tween(hero.node)
    .delay(TALK_SECONDS)
    .call(() => {
      look.hideTalk();
      if (game.isMaze) setShown(hero, false);
    })
    .start();
  game.checkLose();
  GConfig.emitEvent(GD.OnMessage.HeroAliveChange);
}

/** Counts down to the revive of a fallen hero. */
export function runRevive(hero: Hero, seconds: number): void {
  hero.reviveCD -= seconds;
  if (hero.reviveCD > 0) hero.look.showReviveWait(hero.reviveCD / hero.reviveCDMax);
  else hero.revive();
}

export function getUp(hero: Hero): void {
  const { look } = hero;
  if (!hero.isAlive()) {
    GConfig.emitEvent(GD.OnMessage.AddGameEffect, 'eft_revive', hero.node);
    setShown(hero, true);
  }
  stopTweens(hero.node);
  hero.stopAll();
  hero.clearBuff();
  if (!hero.isSupport) MainHeroManager.resetHeroTempPropById(hero.id);
  hero.hp = hero.hpMax;
  hero.shieldHp = 0;
  hero.invincibleCD = RECOVERY_SECONDS;
  hero.skills.restart(RECOVERY_SECONDS);
  hero.changeCollider(BodyTag.Following);
  look.play(HeroAnim.IDLE);
  look.reviveBar.active = false;
  hero.hpBar?.hide();
  look.hideTalk();
  GConfig.emitEvent(GD.OnMessage.HeroAliveChange);
}
