import { ARMED } from './kit/armed.ts';
import { heroSkillRows } from './kit/heroSkillRows.ts';
import { numberBullets } from './kit/skills.ts';
import { table } from './kit/table.ts';

export default table('BulletData', (row) => {
  for (const { firstId, skills } of ARMED) numberBullets(firstId, skills).rows.forEach(row);
  heroSkillRows().bullets.forEach(row);
});
