import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../record/testKit.ts';
import { SkillSlots, type SkillSources } from './SkillSlots.ts';

const [PLAIN, FIRST, FIRST_BETTER, SECOND, WHIRL, RIPOSTE, PATCH] = [1, 11, 12, 21, 30, 40, 50];
const BURNING = 2;

beforeEach(() => {
  const skill = { clearCD: -1, sId: -1, exSkill: -1 };
  setTables({
    SkillData: [
      { ...skill, id: PLAIN, range: 90, cd: 1 },
      { ...skill, id: FIRST, cd: 5, countCD: 1, clearCD: BURNING },
      { ...skill, id: FIRST_BETTER, cd: 4, countCD: 1 },
      { ...skill, id: SECOND, cd: 12, countCD: 2, bulletId: [7] },
      { ...skill, id: WHIRL, type: 1, range: 140, cd: 2 },
      { ...skill, id: RIPOSTE, cd: 9, countCD: 5, clearCD: -2 },
      { id: PATCH, range: 25, cd: -3, countCD: -1, clearCD: -2, sId: -2, exSkill: -2 },
    ],
  });
});

const hero = { skills1: [FIRST, FIRST_BETTER], skills2: [SECOND], skills3: [] };
const anything = () => true;

function slotsOf(sources: Partial<SkillSources> = {}): SkillSlots {
  const slots = new SkillSlots();
  slots.build({ plain: PLAIN, hero, skLv1: 1, skLv2: 1, weaponSkills: [], ...sources });
  return slots;
}

test.each<[string, Partial<SkillSources>, number[], number]>([
  ['skills follow their levels', { skLv1: 2, skLv2: 0 }, [PLAIN, FIRST_BETTER, -1], 90],
  ['a level beyond the list empties the slot', { skLv2: 2 }, [PLAIN, FIRST, -1], 90],
  ['a skill of type 1 replaces the plain attack', { hero: { ...hero, skills1: [WHIRL] } }, [WHIRL, WHIRL, SECOND], 140],
  [
    'a third skill needs no level',
    { hero: { ...hero, skills3: [RIPOSTE, FIRST] } },
    [PLAIN, FIRST, SECOND, RIPOSTE],
    90,
  ],
  ['a weapon replaces a skill', { weaponSkills: [{ type: 2, prop: 0, value: WHIRL }] }, [WHIRL, FIRST, SECOND], 140],
  ['a patch adds its range', { weaponSkills: [{ type: 1, prop: 2, value: PATCH }] }, [PLAIN, FIRST, SECOND], 115],
  [
    'an attribute bonus changes no slot',
    { weaponSkills: [{ type: 0, prop: 1, value: 8 }] },
    [PLAIN, FIRST, SECOND],
    90,
  ],
])('%s', (_, sources, ids, range) => {
  expect(slotsOf(sources)).toMatchObject({ skIds: ids, skRange: range });
});

test('a patch adds numbers and keeps what it marks with -2 or leaves empty', () => {
  const slots = slotsOf({ weaponSkills: [{ type: 1, prop: 2, value: PATCH }] });
  expect(slots.skill(2)).toMatchObject({ cd: 9, countCD: 1, sId: -1, exSkill: -1, clearCD: -1, bulletId: [7] });
});

test('the highest ready slot fires, and every attack restarts the plain cooldown', () => {
  const slots = slotsOf();
  expect(slots.choose(anything)).toBe(0);
  slots.use(0, 0);
  expect(slots.choose(anything)).toBe(1);
  slots.use(0, 0);
  expect(slots.choose(anything)).toBe(2);
  expect(slots.choose(({ id }) => id !== SECOND)).toBe(1);

  slots.cool(5);
  slots.use(2, 100);
  expect(slots).toMatchObject({ skCDs: [0.5, 0, 6], skCounts: [0, 3, 0] });
});

test('a buff on the target or a critical hit readies only the skills that wait for it', () => {
  const slots = slotsOf({ hero: { ...hero, skills3: [RIPOSTE] }, weaponSkills: [{ type: 1, prop: 2, value: PATCH }] });
  slots.restart(3);
  slots.readyBy((type) => type === BURNING);
  expect(slots.skCDs).toEqual([3, 0, 3, 3]);
  expect(slots.choose(anything)).toBe(1);
  slots.readyOn(-2);
  expect(slots.skCDs).toEqual([3, 0, 3, 0]);
  expect(slots.choose(anything)).toBe(3);
});
