import { formulaId, ROLES, Role } from './kit/roles.ts';
import { table } from './kit/table.ts';

const [EXPONENTIAL, LINEAR] = [0, 1] as const;

/** Hp, attack and experience of an ordinary foe: up to level 25 in world 0, then in worlds 1 to 10. */
const CURVES = [
  [
    { type: LINEAR, base: -30, co: 85 },
    { type: LINEAR, base: 2, co: 2.6 },
    { type: LINEAR, base: 3, co: 1 },
  ],
  [
    { type: EXPONENTIAL, base: 820, co: 1.55, diff: 10 },
    { type: EXPONENTIAL, base: 28, co: 1.5, diff: 10 },
    { type: EXPONENTIAL, base: 20, co: 1.16, diff: 10 },
  ],
];
const VALUES = [1, 2, 3] as const;
const ENDLESS = { type: LINEAR, base: 1e9, co: 0 };

export default table('EnemyFormulaData', (row) => {
  for (const [world, curves] of CURVES.entries()) {
    for (const role of Object.values(Role)) {
      if (role === Role.DailyBoss) continue;
      for (const [index, offset] of ROLES[role].strength.entries()) {
        row({ id: formulaId(role, VALUES[index], world), ...curves[index], offset });
      }
    }
  }

  // Stumpjaw is the boss of beginners. He falls in about a minute, before the foes around him have come back twice.
  row({ id: 64, ...CURVES[0][0], offset: 8 });
  row({ id: 65, ...CURVES[0][1], offset: 1.7 });

  // Bosses that are there to be hit, not to be beaten: Gloomcap in the story, and the bosses of the day.
  row({ id: formulaId(Role.DailyBoss, 1, 0), ...ENDLESS });
  row({ id: formulaId(Role.DailyBoss, 2, 0), type: LINEAR, base: 3, co: 0 });
  row({ id: formulaId(Role.DailyBoss, 1, 1), ...ENDLESS });
  row({ id: formulaId(Role.DailyBoss, 2, 1), ...CURVES[1][1], offset: ROLES[Role.DailyBoss].strength[1] });
});
