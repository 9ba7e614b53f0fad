import { atLevel } from '../../content/tables/kit/growth.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import type { EnemyModuleData, SkillData } from '../../src/base/tables/battle.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';

const { Prop } = GD;
/** Bullets that hurt; all others heal. */
const HURTS: readonly number[] = [0, 4, 5];
const ON_EACH_TARGET = 6;
/** How many of the foes beside the target stand close enough to be hit with it. */
const CLOSENESS = 0.45;
/** How many bullets of a fan meet the same foe. */
const FAN = 0.4;
/** How much of a special hit meets the front despite its warning; less when its volleys go in all directions. */
const CAUGHT = 0.6;
const CAUGHT_BY_SCATTER = 0.1;
/** Part of the healing that meets somebody who is hurt. */
const NEEDED = 0.7;
/** Seconds until somebody is hurt and the healers' skills are ready. */
const FIRST_HEAL = 5.5;
/** Seconds lost on each foe: walking up to it, and blows that it does not live to feel. */
const PER_FOE = 0.65;
/** How many heroes stand in front, where an attack on an area can reach them. */
const FRONT = 2.6;
/** Part of the time in which fighters do fight: they run, turn and wait for each other. */
const [BUSY_HEROES, BUSY_FOES] = [0.92, 0.88];

interface Foe {
  row: EnemyModuleData;
  hp: number;
  attack: number;
}

export interface Outcome {
  seconds: number;
  /** The part of the team's hp that it cost; 1 and more is a defeat. */
  lost: number;
}

export function foeAt(id: number, level: number): Foe {
  const row = DBManager.getEnemyModuleData(id);
  if (!row) throw new Error(`EnemyModuleData has no row ${id}`);
  return { row, hp: atLevel(row.life, level), attack: atLevel(row.atk, level) };
}

/** What one use of a skill does, in parts of the attack: damage to a crowd, and healing. */
function effectOf(skill: SkillData, crowd: number): { damage: number; healing: number } {
  const volley = (id: number, per: number, bullets: number): { damage: number; healing: number } => {
    const bullet = DBManager.getBulletData(id);
    if (!bullet) return { damage: 0, healing: 0 };
    const hurts = HURTS.includes(bullet.aimType);
    const near = 1 + (crowd - 1) * CLOSENESS;
    const hits =
      bullet.moveType === ON_EACH_TARGET
        ? Math.min(bullets, hurts ? crowd : bullets)
        : Math.min(bullet.through + 1, near) * (1 + (bullets - 1) * FAN);
    const strength = (per * bullet.per * hits) / 10_000;
    const subs =
      bullet.subId < 0 || bullet.subInv <= 0 ? 0 : 1 + Math.floor((bullet.life - bullet.subDelay) / bullet.subInv);
    const sub = subs > 0 ? volley(bullet.subId, per, 1) : { damage: 0, healing: 0 };
    return {
      damage: (hurts ? strength : 0) + subs * sub.damage,
      healing: (hurts ? 0 : strength) + subs * sub.healing,
    };
  };
  if (skill.sId >= 0) return { damage: 0, healing: 0 };
  const all = skill.bulletId.map((id) => volley(id, skill.per, Math.max(1, skill.bltNum)));
  const share = skill.bltType === 0 ? 1 : 1 / all.length;
  const total = (key: 'damage' | 'healing') =>
    all.reduce((sum, part) => sum + part[key], 0) * share * Math.max(1, skill.shot);
  return { damage: total('damage'), healing: total('healing') };
}

const skillOf = (ids: readonly number[], level: number) => (level > 0 ? DBManager.getSkillData(ids[level - 1]) : null);

/** Damage and healing of a hero in a second, against so many foes at once. */
function heroPerSecond(hero: number, crowd: number): { damage: number; healing: number } {
  const row = DBManager.getHeroData(hero);
  const weapon = DBManager.getEquipData(GRecord.getHeroEquip0(hero)[GD.EqpIdx.Id]);
  const plain = DBManager.getSkillData(weapon?.skId ?? -1);
  if (!row || !plain) return { damage: 0, healing: 0 };
  const prop = (id: GD.Prop) => MainHeroManager.getHeroPropById(hero, id);
  const levelOf = (id: GD.Prop) => MainHeroManager.getHeroBaseProp(hero, id);

  const beat = plain.cd / (1 + prop(Prop.SkillSpd) / 100);
  // Each skill takes the place of a plain attack as often as its cooldown and its count allow.
  let [damage, healing, plainShare] = [0, 0, 1];
  for (const skill of [skillOf(row.skills2, levelOf(Prop.Skill2Lv)), skillOf(row.skills1, levelOf(Prop.Skill1Lv))]) {
    if (!skill) continue;
    const share = Math.min(
      plainShare,
      beat / Math.max(skill.cd / (1 + prop(Prop.SkillSpd) / 100), (skill.countCD + 1) * beat),
    );
    const effect = effectOf(skill, crowd);
    plainShare -= share;
    damage += share * effect.damage;
    healing += share * effect.healing;
  }
  damage += plainShare * effectOf(plain, crowd).damage;
  const critical = 1 + (Math.min(100, prop(Prop.CritRate)) / 100) * (prop(Prop.CritDmg) / 100 - 1);
  const dealt = ((prop(Prop.Attack) * damage * critical) / beat) * BUSY_HEROES;
  return {
    damage: dealt,
    healing: ((prop(Prop.Attack) * healing) / beat) * BUSY_HEROES + (dealt * prop(Prop.AbsorbRate)) / 100,
  };
}

/** One use of a foe's special skill, in parts of its attack. What heroes drain from helpers makes up for their blows. */
const specialDamage = (skill: SkillData): number =>
  effectOf(skill, FRONT).damage * (skill.addAngle === 0 ? CAUGHT : CAUGHT_BY_SCATTER);

/** What a foe does to the team in a second. Each special skill takes a turn after its count of plain attacks. */
function foePerSecond({ row, attack }: Foe): number {
  const [plain, ...specials] = row.skills.flatMap((id) => DBManager.getSkillData(id) ?? []);
  const turns = specials.reduce((sum, { countCD }) => sum + 1 / countCD, 1);
  const damage = specials.reduce(
    (sum, skill) => sum + specialDamage(skill) / skill.countCD,
    effectOf(plain, FRONT).damage,
  );
  return (attack * damage * BUSY_FOES) / (turns * plain.cd);
}

/** The selected team, or one so many times as strong, against foes that stand together. */
export function fight(foes: readonly Foe[], times = 1): Outcome {
  const team = MainHeroManager.getSelectedHero();
  const hp = times * team.reduce((sum, hero) => sum + MainHeroManager.getHeroPropById(hero, Prop.Hp), 0);
  const spared =
    team.reduce((sum, hero) => sum + MainHeroManager.getHeroPropById(hero, Prop.DmgReduction), 0) / team.length;
  // No cooldown runs before the first blow.
  let hurt = foes.reduce((sum, { attack }) => sum + attack, 0);
  let [seconds, healed] = [0, 0];
  // The crowd shrinks while the team works through it.
  for (const [index, foe] of foes.entries()) {
    const left = foes.slice(index);
    const strength = team.map((hero) => heroPerSecond(hero, left.length));
    const damage = times * strength.reduce((sum, each) => sum + each.damage, 0);
    const time = foe.hp / damage + PER_FOE;
    seconds += time;
    hurt += left.reduce((sum, each) => sum + foePerSecond(each), 0) * time;
    healed += times * strength.reduce((sum, each) => sum + each.healing, 0) * time;
  }
  const useful = NEEDED * healed * Math.max(0, 1 - FIRST_HEAL / seconds);
  return { seconds, lost: Math.max(0, hurt * (1 - spared / 100) - useful) / hp };
}
