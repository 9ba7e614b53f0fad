import { GD } from '../../../../src/base/define/GD.ts';
import type { Checker } from '../Checker.ts';
import { isAligned, isDistinct, isEverywhere, rises } from './kit.ts';

const { Prop, Rare, ResType } = GD;
const RELIC_SLOTS = [0, 1, 2, 3];
const TREE_SLOTS = [0, 1, 2, 3, 4, 5, 6, 7];
/** The kind of `DropItemData` that leads to gear of relics. */
const RELIC_GEAR = 5;
/** A blessed refinement picks among so many groups. */
const GROUPS_TO_BLESS = 4;

/** The relics whose gear is in a drop, or in those that it leads to. */
function relicsIn(check: Checker, id: number): number[] {
  const drop = check.row('DropData', id);
  if (drop?.resType === ResType.RemainsEquip)
    return drop.resId.map((piece) => check.row('RemainsEquipData', piece)?.remains ?? -1);
  if (drop?.resType === ResType.Drop) return drop.resId.flatMap((next) => relicsIn(check, next));
  if (drop?.resType !== ResType.GameDrop) return [];
  return drop.resId.flatMap((item) => {
    const row = check.row('DropItemData', item);
    return row?.resType === RELIC_GEAR ? relicsIn(check, row.resId) : [];
  });
}

export function checkGear(check: Checker): void {
  const groups = new Map<number, readonly number[]>();
  for (const { group, rare } of check.rows('EquipPropData')) groups.set(group, [...(groups.get(group) ?? []), rare]);
  const has = (group: number, ...rarities: number[]) =>
    groups.get(group)?.some((rare) => rarities.includes(rare)) === true;

  check.each('EquipPropData', 'the rows of a group stand together', ({ group }, index, rows) => {
    const before = rows.slice(0, index).map((row) => row.group);
    return !before.includes(group) || before.at(-1) === group;
  });
  for (const table of ['EquipData', 'TreeEquipData', 'RemainsEquipData'] as const) {
    check.each(table, 'it draws from a group of sub-properties that EquipPropData does not have', (row) =>
      [...row.prop, ...(row.staticProp ?? [])].every((group) => groups.has(group)),
    );
    check.each(table, 'its groups of sub-properties ascend', ({ prop }) => rises(prop));
  }
  check.each(
    'EquipData',
    'only a piece that can be refined has a fixed sub-property; it also needs propNum and four groups that give the best grades',
    ({ staticProp, propNum, prop }) =>
      staticProp === undefined
        ? propNum === undefined
        : propNum !== undefined &&
          prop.every((group) => has(group, 0, 1, 2) && has(group, 1, 2, 3)) &&
          prop.filter((group) => has(group, 2, 3)).length >= GROUPS_TO_BLESS,
  );
  check.each('EquipData', 'a weapon needs a plain attack', ({ typeId, skId }) => typeId !== 0 || skId >= 0);

  const slots = new Set(check.rows('TreeEquipData').map(({ typeId }) => typeId));
  check.whole(
    'TreeEquipData',
    'every slot from 0 to 7 needs something to wear',
    TREE_SLOTS.every((slot) => slots.has(slot as 0)),
  );
  const fruitText = check.row('Property', Prop.Skill2ExLv)?.desc;
  check.each(
    'TreeEquipData',
    'a fruit gives neither attack nor hp, and its text is that of Property 17 with "_hero_level" behind it',
    ({ heroId, skLv, attack, hp }) =>
      heroId < 0 || (attack === 0 && hp === 0 && check.texts.has(`${fruitText}_${heroId}_${skLv}`)),
  );
  const steps = new Set(check.keys('TreeEquipUpgradeData'));
  check.each(
    'TreeEquipData',
    'TreeEquipUpgradeData has no price for its last enhancement',
    ({ level, heroId }) => heroId >= 0 || steps.has(level - 1),
  );

  check.each('RemainsData', 'it is in every build, for its gear is', isEverywhere);
  check.each('RemainsData', 'SOURCES in content/texts/relics.ts says where its parts are found', ({ id }) =>
    check.texts.has(`toast_unlock_remains_${id}`),
  );
  for (const relic of check.rows('RemainsData')) {
    const gear = check.rows('RemainsEquipData').filter(({ remains }) => remains === relic.id);
    if (!RELIC_SLOTS.every((slot) => gear.some(({ typeId }) => typeId === slot))) {
      check.fault(relic, 'it never wakes up without gear for all four slots in RemainsEquipData');
    }
  }
  const sold = check
    .rows('ChAbyssShop')
    .flatMap(({ res }) => (res.type === ResType.RemainsEquip ? [check.row('RemainsEquipData', res.id)?.remains] : []));
  const dropped = check.rows('EnemyModuleData').flatMap(({ drop0 }) => relicsIn(check, drop0));
  check.each(
    'RemainsData',
    'not every build can forge its gear, so a foe drops it or the Deep sells it',
    ({ id }) => sold.includes(id) || dropped.includes(id),
  );
  check.each('RemainsEquipData', 'below level 10, or it is never taken apart automatically', ({ level }) => level < 10);
  check.each(
    'RemainsEquipData',
    'it needs something to raise, with a value and a text for each',
    ({ skiKey, skiVal, skiDesc }) => skiKey.length > 0 && isAligned(skiKey, skiVal, skiDesc),
  );

  check.each(
    'ExclusiveWeaponData',
    'five properties and five skills',
    ({ props, skills }) => props.length === 5 && skills.length === 5,
  );
  check.each('ExclusiveWeaponData', 'each skill once', ({ skills }) => isDistinct(skills));
  check.each(
    'ExclusiveWeaponSkill',
    'a hero has the slots 0, 1 and 2',
    ({ type, prop }) => type === 0 || (prop >= 0 && prop <= 2),
  );
  check.each('ExclusiveWeaponUpgrade', 'the chance lies between 1 and 100', ({ per }) => per >= 1 && per <= 100);
  check.each(
    'ForgeActivityData',
    'the sure thing cannot need more than may be forged at once',
    ({ guaranteedMinimum, max }) => guaranteedMinimum <= max && max <= check.number('FORGE_COUNT'),
  );

  // The best grade of relic gear has to be within reach, or the sure thing of the forge is none.
  for (const { dropId } of check.rows('ForgeRelicData')) {
    const drop = check.row('DropData', dropId);
    if (!drop) continue;
    const pieces = drop.resId.map((id) => check.row('RemainsEquipData', id));
    if (!pieces.some((piece, index) => piece?.rare === Rare.Orange && drop.per[index] > 0)) {
      check.fault(drop, 'relic forging needs an orange piece here');
    }
  }
}
