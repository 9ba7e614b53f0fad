import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { SkillData } from '../../base/tables/battle.ts';
import { warn } from '../../base/utils/log.ts';
import { getRandomSingle, randomPer } from '../../base/utils/tools/random.ts';
import { isValid } from '../../engine/index.ts';
import { CptVeskScript } from '../../scripts/CptVeskScript.ts';
import { VolleyType } from '../combat/kinds.ts';
import { Shooter } from '../combat/Shooter.ts';
import { angleTo, polar } from '../fighters/geometry.ts';
import { heroMgr } from '../running.ts';
import type { Hero } from './Hero.ts';
import { AIM_FALLEN } from './SkillSlots.ts';
import { summon } from './summons.ts';

/**
 * The attack cycle of a hero: a slot is chosen, the hero's script plays the clip and calls `fire` at the right moment,
 * then `end`. Moving, freezing or falling breaks it off at any point.
 */
export class HeroAttack {
  /** The slot of the current attack. */
  curSkIdx = 0;
  /** An attack is chosen and not yet fired. */
  isSkill = false;
  /** An attack is under way. */
  isAttack = false;
  /** The effect that the weapon shows at each attack. */
  wpEff = 'null';

  private veskScript: CptVeskScript | null = null;
  private readonly shooter: Shooter;
  /** Fires volleys that go on after the attack has ended. */
  private readonly forceShooter: Shooter;
  /** Fires the further skill that goes with a skill. */
  private readonly tempShooter: Shooter;

  constructor(private readonly hero: Hero) {
    this.shooter = new Shooter(hero);
    this.forceShooter = new Shooter(hero);
    this.tempShooter = new Shooter(hero);
    hero.shooter = this.shooter;
  }

  initScript(name: string): void {
    if (!name || name === 'null') warn('this hero has no script');
    else this.veskScript = CptVeskScript.attach(this.hero.node, name);
  }

  /** The best slot that is ready and makes sense now. */
  chooseSlot(): number {
    return this.hero.skills.choose(
      ({ sId, aimType }) =>
        !(sId >= 0 && this.hero.isSummon) && (aimType !== AIM_FALLEN || heroMgr.getReviveHeros(1).length > 0),
    );
  }

  /** Turns to the target and runs the script. Without a target the attack goes straight ahead. */
  begin(slot: number): void {
    const { hero } = this;
    if (!this.veskScript) return;
    const target = hero.targetRole;
    this.curSkIdx = slot;
    this.isSkill = true;
    this.isAttack = true;
    if (isValid(target)) hero.updateFace(angleTo(hero.node, target.node));
    hero.aimPos = isValid(target)
      ? target.centerPos
      : polar(hero.centerPos, hero.look.facesRight ? 0 : 180, hero.skills.skRange);
    this.veskScript.callEvent('attack');
  }

  fire(force: boolean): void {
    const { hero, curSkIdx: slot } = this;
    const { skills } = hero;
    const skill = skills.skill(slot);
    this.isSkill = false;
    if (!skill) return;
    for (const buff of skill.buff) hero.addBuff(buff);
    hero.curRange = skill.range + hero.dbData.exRange;
    if (skill.sId >= 0) this.summonAll(skill);
    else this.start(force ? this.forceShooter : this.shooter, skills.skIds[slot], skills.skPatch[slot]);
    if (skill.exSkill >= 0) this.start(this.tempShooter, skill.exSkill);

    skills.use(slot, hero.skillSpd);
    const target = hero.targetRole;
    if (isValid(target)) skills.readyBy((buffType) => target.hasBuffType(buffType));
    if (randomPer(skill.comboPer)) skills.ready(slot, skill.countCD);

    if (this.wpEff !== 'null') {
      const scale = { x: hero.look.facesRight ? 1 : -1, y: 1 };
      GConfig.emitEvent(GD.OnMessage.AddGameEffect, this.wpEff, hero.node.position, false, 0, scale);
    }
    hero.relic?.countSkill();
  }

  end(): void {
    this.isSkill = false;
    this.isAttack = false;
    this.shooter.stopShoot();
  }

  /** Breaks off the running attack, if there is one. */
  stop(): void {
    if (!this.isSkill && !this.isAttack) return;
    this.end();
    this.veskScript?.breakAllEvent();
    this.hero.targetRole = null;
    this.hero.parseOrder_setStatic(false);
  }

  /** Silences the volleys that outlast an attack. */
  stopShooters(): void {
    this.forceShooter.stopShoot();
    this.tempShooter.stopShoot();
  }

  updateSkill(seconds: number): void {
    this.hero.skills.cool(seconds);
    this.shooter.runShooter(seconds);
    this.forceShooter.runShooter(seconds);
    this.tempShooter.runShooter(seconds);
  }

  private start(shooter: Shooter, skillId: number, patchId = -1): void {
    shooter.init(skillId, patchId);
    shooter.isBase = this.curSkIdx === 0;
    shooter.startShoot();
  }

  private summonAll({ bulletId: summons, bltType }: SkillData): void {
    for (const id of bltType === VolleyType.Random ? [getRandomSingle(summons) ?? -1] : summons) summon(this.hero, id);
  }
}
