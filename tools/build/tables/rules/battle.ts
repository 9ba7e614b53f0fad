import { range } from '../../../../content/tables/kit/range.ts';
import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker } from '../Checker.ts';
import { isAligned } from './kit.ts';

const { BuffType, Prop } = GD;
/** Ways in which a bullet moves that need neither a target nor a path. */
const FREE_MOVES: readonly number[] = [0, 2, 4, 6, 7, 9];
/** Farthest opponent and opponent by hp: heroes do not look for them. */
const FOES_ONLY: readonly number[] = [4, 5];
const DAMAGE_OVER_TIME: readonly number[] = [BuffType.Hurt, BuffType.Poison, BuffType.Burn];
/** A fixed gain means little to a strong hero, and the hp that he has left do not follow their maximum. */
const NEVER_RAISED: readonly number[] = [Prop.Attack, Prop.Hp, Prop.HpRate];
const MOVEMENT: readonly number[] = [Prop.MoveRate, Prop.AllMoveRate];
/** The attributes that `Enemy.addBuffProp` changes. */
const FELT_BY_FOES: readonly number[] = [Prop.Hurt, Prop.Freeze, Prop.Attack, Prop.AtkRate, Prop.DmgReduction];
/** The aims of bullets that hurt; all others help. */
const HURTING: readonly number[] = [0, 4, 5];
const HERO_CLASSES = range(0, 2);

export function checkBattle(check: Checker): void {
  const patches = new Set(check.rows('ExclusiveWeaponSkill').flatMap(({ type, value }) => (type === 1 ? [value] : [])));
  check.each(
    'SkillData',
    'only a change that an exclusive weapon makes keeps things with -2; a skill of its own says what it does',
    ({ id, sId, exSkill }) => patches.has(id) || (sId > -2 && exSkill > -2),
  );
  check.each(
    'SkillData',
    'a skill that shoots needs a bullet',
    ({ id, bulletId }) => patches.has(id) || bulletId.length > 0,
  );

  const bullets = new Map(check.rows('BulletData').map((bullet) => [bullet.id, bullet]));
  check.each('BulletData', 'its sub-bullets go on without end', (bullet) => {
    const seen = new Set<number>();
    for (let id = bullet.subId; id >= 0; id = bullets.get(id)?.subId ?? -1) {
      if (seen.has(id)) return false;
      seen.add(id);
    }
    return true;
  });
  check.each('BulletData', 'a sub-bullet has no target, so it moves by kind 0, 2, 4, 6, 7 or 9', ({ subId }) => {
    const sub = bullets.get(subId);
    return !sub || FREE_MOVES.includes(sub.moveType);
  });
  const shotByFoes = new Set<number>();
  for (const skill of check.rows('EnemyModuleData').flatMap(({ skills }) => skills)) {
    const { sId = 0, bulletId = [] } = check.row('SkillData', skill) ?? {};
    for (let id of sId < 0 ? bulletId : []) for (; id >= 0; id = bullets.get(id)?.subId ?? -1) shotByFoes.add(id);
  }
  check.each(
    'BulletData',
    'it hits foes with a buff that they do not feel: its properties are not among Hurt, Freeze, Attack, AtkRate and DmgReduction',
    ({ id, aimType, buff }) =>
      shotByFoes.has(id) === HURTING.includes(aimType) ||
      buff.every((given) => check.row('BuffData', given)?.props.every((prop) => FELT_BY_FOES.includes(prop))),
  );
  const ofHeroes = check
    .rows('HeroData')
    .flatMap(({ skills1, skills2, skills3 }) => [...skills1, ...skills2, ...skills3]);
  for (const id of ofHeroes) {
    const skill = check.row('SkillData', id);
    const aimless =
      skill && skill.sId < 0 && skill.bulletId.some((bullet) => FOES_ONLY.includes(bullets.get(bullet)?.aimType ?? 0));
    if (aimless) check.fault(skill, 'heroes find no target for bullets of aim 4 or 5');
  }

  const firedByHeroes = ofHeroes.flatMap((id) => [id, check.row('SkillData', id)?.exSkill]);
  const givenByHeroes = new Set(
    firedByHeroes.flatMap((id) => {
      const { buff = [], bulletId = [] } = check.row('SkillData', id) ?? {};
      return [...buff, ...bulletId.flatMap((bullet) => bullets.get(bullet)?.buff ?? [])];
    }),
  );
  check.each(
    'BuffData',
    "the screen of a hero's skill names and explains it, so it needs its texts in content/texts/buffs.ts",
    ({ id }) => !givenByHeroes.has(id) || check.texts.has(`buff_info_${id}`),
  );
  check.each('BuffData', 'each property needs a value', ({ props, values }) => isAligned(props, values));
  check.each(
    'BuffData',
    'damage over time needs the property Hurt',
    ({ type, props }) => !DAMAGE_OVER_TIME.includes(type) || props.includes(Prop.Hurt),
  );
  check.each(
    'BuffData',
    'a shield has type 30 and the property ShieldHp, one not without the other',
    ({ type, props }) => (type === BuffType.Shield) === props.includes(Prop.ShieldHp),
  );
  check.each(
    'BuffData',
    'buffs raise AtkRate, never Attack, Hp or HpRate',
    ({ props }) => !props.some((prop) => NEVER_RAISED.includes(prop)),
  );

  check.each(
    'BuffData',
    'heroes feel only the strongest movement buff, so none can slow their steps; SkillSpd slows their attacks',
    ({ props, values }) => !props.some((prop, index) => MOVEMENT.includes(prop) && values[index] <= 0),
  );

  check.each('EnemyModuleData', 'a foe without a script stands still for good', ({ aiScript }) => aiScript !== 'null');
  check.each(
    'EnemyModuleData',
    'a foe that looks like a hero needs a weapon',
    ({ type, wenpon }) => type !== 4 || wenpon >= 0,
  );
  check.each('EnemyFormulaData', 'diff is never 0', ({ diff }) => diff !== 0);

  check.each('SummonData', 'whoever is called would be gone at once', ({ life }) => life !== 0);
  check.each('TeamMagic', 'the leader reacts to no property but MoveRate', ({ type, value }) => {
    const buff = type === 1 ? check.row('BuffData', value) : undefined;
    return !buff || buff.props.every((prop) => prop === Prop.MoveRate);
  });

  for (const job of HERO_CLASSES) {
    const name = ['DEFAULT_MELEE_WEAPON', 'DEFAULT_RANGE_WEAPON', 'DEFAULT_MAGE_WEAPON'][job];
    const weapon = check.row('EquipData', check.number(name));
    const isFit = weapon && weapon.typeId === 0 && weapon.level === 1 && weapon.job === job && weapon.skId >= 0;
    if (!isFit)
      check.whole('DbConstNumber', `${name} has to be a weapon of class ${job} and level 1 with a plain attack`, false);
  }
}
