import { TURRETS } from './buildings.ts';
import { ROOTED_BOSSES } from './dailyBosses.ts';
import { FIGHTERS, SHADOWS, skillsOf } from './foes.ts';
import { PLAIN_ATTACKS } from './plainAttacks.ts';
import { RELICS } from './relics.ts';
import { buildingSkill, firstOfFoe, relicSkill } from './skillIds.ts';
import type { Skill } from './skills.ts';

interface Armed {
  /** Of its skills and of its bullets. */
  firstId: number;
  skills: readonly Skill[];
}

/** Everybody whose skills have no levels. */
export const ARMED: readonly Armed[] = [
  { firstId: 1, skills: PLAIN_ATTACKS },
  ...RELICS.map(({ skill }, relic) => ({
    firstId: relicSkill(relic),
    skills: [{ ...skill, name: `relic_skill_${relic}`, desc: `relic_skill_desc_${relic}` }],
  })),
  ...Object.entries(TURRETS).map(([id, { skill }]) => ({ firstId: buildingSkill(Number(id)), skills: [skill] })),
  ...FIGHTERS.map((foe) => ({ firstId: firstOfFoe(foe.id), skills: skillsOf(foe) })),
  ...ROOTED_BOSSES.map(({ id, plain }) => ({ firstId: firstOfFoe(id), skills: [plain] })),
  ...SHADOWS.map((foe) => ({ firstId: firstOfFoe(foe.id), skills: skillsOf(foe).slice(0, 1) })),
];
