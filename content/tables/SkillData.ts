import { ARMED } from './kit/armed.ts';
import { WEAPON_OWNERS } from './kit/exclusiveWeapons.ts';
import { heroSkillRows } from './kit/heroSkillRows.ts';
import { patchRows } from './kit/patches.ts';
import { skillRows } from './kit/skills.ts';
import { table } from './kit/table.ts';

export default table('SkillData', (row) => {
  for (const { firstId, skills } of ARMED) skillRows(firstId, skills).forEach(row);
  heroSkillRows().skills.forEach(row);
  WEAPON_OWNERS.flatMap(patchRows).forEach(row);
});
