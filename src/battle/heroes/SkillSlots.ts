import { DBManager } from '../../base/data/DBManager.ts';
import type { SkillData } from '../../base/tables/battle.ts';
import type { ExclusiveWeaponSkill, HeroData } from '../../base/tables/heroes.ts';

/** In a patch: keep the skill's own value. */
const KEEP = -2;
/** `type` of a skill that also replaces the plain attack. */
const REPLACES_PLAIN = 1;
/** `aimType` of a skill that revives. */
export const AIM_FALLEN = 3;
/** `type` of an exclusive weapon's skills. */
const WEAPON_PATCH = 1;
const WEAPON_REPLACE = 2;
/** A count that satisfies every skill. */
const COUNT_READY = 9999999999;

/** A skill with its patch applied, as far as the hero needs it; the shooter combines the rest. */
function patchedSkill(skill: SkillData, patch: SkillData | null | undefined): SkillData {
  if (!patch) return skill;
  const replaced = (column: 'sId' | 'exSkill' | 'clearCD' | 'aimType') =>
    patch[column] === KEEP ? skill[column] : patch[column];
  return {
    ...skill,
    bulletId: patch.bulletId.length > 0 ? patch.bulletId : skill.bulletId,
    range: skill.range + patch.range,
    cd: skill.cd + patch.cd,
    comboPer: skill.comboPer + patch.comboPer,
    countCD: skill.countCD + patch.countCD,
    bltType: patch.bltType,
    sId: replaced('sId'),
    exSkill: replaced('exSkill'),
    clearCD: replaced('clearCD'),
    aimType: replaced('aimType'),
  };
}

/** What decides the skills of a hero. */
export interface SkillSources {
  /** The plain attack that the weapon gives. */
  plain: number;
  hero: Pick<HeroData, 'skills1' | 'skills2' | 'skills3'>;
  skLv1: number;
  skLv2: number;
  /** What the exclusive weapon has unlocked so far. */
  weaponSkills: readonly Pick<ExclusiveWeaponSkill, 'type' | 'prop' | 'value'>[];
}

/** The skills of a hero and when each is ready. Slot 0 is the plain attack; the four lists run side by side. */
export class SkillSlots {
  /** -1 for an empty slot. */
  skIds: number[] = [];
  /** -1 for no patch. */
  skPatch: number[] = [];
  /** Seconds of cooldown left. */
  skCDs: number[] = [];
  /** Attacks since the slot was last used. */
  skCounts: number[] = [];
  /** The reach of the plain attack. */
  skRange = 100;

  build({ plain, hero, skLv1, skLv2, weaponSkills }: SkillSources): void {
    const levelled = [hero.skills1[skLv1 - 1] ?? -1, hero.skills2[skLv2 - 1] ?? -1];
    this.skIds = [plain, ...levelled, ...hero.skills3.slice(0, 1)];
    this.skPatch = this.skIds.map(() => -1);
    this.restart(0);
    this.replace(0, plain);
    for (const id of levelled) if (DBManager.getSkillData(id)?.type === REPLACES_PLAIN) this.replace(0, id);
    for (const { type, prop: slot, value: id } of weaponSkills) {
      if (slot >= this.skIds.length) continue;
      if (type === WEAPON_PATCH) this.patch(slot, id);
      else if (type === WEAPON_REPLACE) this.replace(slot, id);
    }
  }

  /** The patched skill of a slot; null for an empty one. */
  skill(slot: number): SkillData | null {
    const skill = DBManager.getSkillData(this.skIds[slot] ?? -1);
    return skill ? patchedSkill(skill, DBManager.getSkillData(this.skPatch[slot])) : null;
  }

  /** The highest slot that is ready and allowed, or else the plain attack. */
  choose(isAllowed: (skill: SkillData) => boolean): number {
    for (let slot = this.skIds.length - 1; slot > 0; slot--) {
      const skill = this.skCDs[slot] <= 0 && this.skill(slot);
      if (skill && this.skCounts[slot] >= skill.countCD && isAllowed(skill)) return slot;
    }
    return 0;
  }

  /** Counts an attack and starts the cooldowns of the used slot and of the plain attack. */
  use(slot: number, speedPercent: number): void {
    this.skCounts = this.skCounts.map((count) => count + 1);
    for (const cooling of [slot, 0]) {
      this.skCDs[cooling] = (this.skill(cooling)?.cd ?? 0) / (1 + speedPercent / 100);
      this.skCounts[cooling] = 0;
    }
  }

  /** Makes the slots ready whose `clearCD` passes the test. */
  readyBy(test: (clearCD: number) => boolean): void {
    for (const slot of this.skIds.keys()) {
      const skill = this.skill(slot);
      if (skill && skill.countCD >= 0 && test(skill.clearCD)) this.ready(slot, skill.countCD);
    }
  }

  /** Makes the slots ready that wait for a critical hit (-2) or a dodge (-3). Patches play no part: -2 means "keep" there. */
  readyOn(trigger: number): void {
    for (const [slot, id] of this.skIds.entries()) {
      const skill = DBManager.getSkillData(id);
      if (skill?.clearCD === trigger) this.ready(slot, skill.countCD);
    }
  }

  ready(slot: number, count = COUNT_READY): void {
    if (slot >= this.skIds.length) return;
    this.skCDs[slot] = 0;
    this.skCounts[slot] = count;
  }

  /** Ends a cooldown but leaves the count. */
  clearCooldown(slot: number): void {
    if (slot < this.skCDs.length) this.skCDs[slot] = 0;
  }

  /** Gives every slot this cooldown and no counted attacks. */
  restart(cooldown: number): void {
    this.skCDs = this.skIds.map(() => cooldown);
    this.skCounts = this.skIds.map(() => 0);
  }

  cool(seconds: number): void {
    const { skCDs } = this;
    for (let slot = 0; slot < skCDs.length; slot++) skCDs[slot] = Math.max(0, skCDs[slot] - seconds);
  }

  private replace(slot: number, id: number): void {
    this.skIds[slot] = id;
    if (slot === 0) this.skRange = DBManager.getSkillData(id)?.range ?? this.skRange;
  }

  private patch(slot: number, id: number): void {
    this.skPatch[slot] = id;
    const patch = DBManager.getSkillData(id);
    if (patch?.type === 0 || patch?.type === REPLACES_PLAIN) this.skRange += patch.range;
  }
}
