import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { calcAddition } from '../../base/utils/tools/numbers.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { Role } from '../fighters/Role.ts';

const { Prop } = GD;

/**
 * The numbers of a `Hero`. None is stored: they are read from the attribute service and the running buffs, so that every
 * change shows at once.
 */
export abstract class HeroAttributes extends Role {
  /** A helper with attributes of its own level, without anything that the player has. */
  isSupport = false;
  isSummon = false;
  /** A summoned hero fights with the attributes and the buffs of this one. */
  summoner: HeroAttributes | null = null;

  get originId(): number {
    return this.summoner?.id ?? -1;
  }

  override get hpMax(): number {
    return this.finalValue(Prop.Hp);
  }

  override get attack(): number {
    return calcAddition(this.finalValue(Prop.Attack), this.buffValue(Prop.AtkRate));
  }

  override get critical(): number {
    return this.rateValue(Prop.CritRate);
  }

  override get critDmg(): number {
    return this.rateValue(Prop.CritDmg);
  }

  get skillSpd(): number {
    return this.rateValue(Prop.SkillSpd);
  }

  /** Life steal, in percent of the damage dealt. */
  get absorbPer(): number {
    return this.rateValue(Prop.AbsorbRate);
  }

  get recoverPer(): number {
    return this.rateValue(Prop.RecoverRate);
  }

  get dodge(): number {
    return this.rateValue(Prop.Dodge);
  }

  get dmgReduction(): number {
    return Math.min(this.rateValue(Prop.DmgReduction), DbHelper.getConstNumber('DMG_REDUCE_MAX'));
  }

  /** Hit points healed each second. */
  get cureHp(): number {
    return this.finalValue(Prop.CureHp);
  }

  get bossDmg(): number {
    return this.finalValue(Prop.BossDmg);
  }

  get bossDmgReduction(): number {
    return this.finalValue(Prop.BossDmgReduction);
  }

  get skLv1(): number {
    return this.baseValue(Prop.Skill1Lv);
  }

  get skLv2(): number {
    const level = this.baseValue(Prop.Skill2Lv);
    if (this.source.isSupport || level <= 0) return level;
    return level + this.finalValue(Prop.Skill2ExLv) * DbHelper.getConstNumber('HERO_SKILL_COUNT');
  }

  /** An attribute from all its sources. */
  protected finalValue(prop: GD.Prop, source = this.source): number {
    if (source.isSupport) return MainHeroManager.getTempHeroProp(prop);
    return MainHeroManager.getHeroPropById(source.id, prop) + source.buffs.sumOf(prop);
  }

  /** Buffs count twice in a rate; the buff table is written for that. */
  private rateValue(prop: GD.Prop): number {
    return this.finalValue(prop) + this.buffValue(prop);
  }

  private buffValue(prop: GD.Prop): number {
    const { id, isSupport, buffs } = this.source;
    return isSupport ? 0 : MainHeroManager.getHeroTempPropById(id, prop) + buffs.sumOf(prop);
  }

  private baseValue(prop: GD.Prop): number {
    const { id, isSupport } = this.source;
    return isSupport ? MainHeroManager.getTempHeroProp(prop) : MainHeroManager.getHeroBaseProp(id, prop);
  }

  private get source(): HeroAttributes {
    return this.summoner ?? this;
  }
}
