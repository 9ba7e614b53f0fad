/** What a foe is in a fight. */
export const Role = { Ordinary: 1, Swarm: 2, Tank: 3, Ranged: 4, Elite: 5, Boss: 6, DailyBoss: 7 } as const;
export type Role = (typeof Role)[keyof typeof Role];

interface RoleNumbers {
  /** Factors of hp, attack and experience. */
  strength: readonly [hp: number, attack: number, experience: number];
  speed: number;
  /** Seconds between attacks. */
  cd: number;
  /** Seconds until it is back. */
  refreshCD: number;
}

export const ROLES: Readonly<Record<Role, RoleNumbers>> = {
  [Role.Ordinary]: { strength: [1, 1, 1], speed: 115, cd: 1.9, refreshCD: 45 },
  [Role.Swarm]: { strength: [0.45, 0.55, 0.5], speed: 150, cd: 1.4, refreshCD: 45 },
  [Role.Tank]: { strength: [1.8, 1.1, 1.6], speed: 80, cd: 2.2, refreshCD: 60 },
  [Role.Ranged]: { strength: [0.75, 1, 1.1], speed: 100, cd: 1.9, refreshCD: 45 },
  [Role.Elite]: { strength: [6, 1.6, 9], speed: 120, cd: 1.8, refreshCD: 240 },
  [Role.Boss]: { strength: [18, 2.1, 50], speed: 130, cd: 1.9, refreshCD: 600 },
  // Its hp has a formula of its own, and it gives no experience.
  [Role.DailyBoss]: { strength: [1, 2.1, 0], speed: 0, cd: 1.9, refreshCD: 0 },
};

/** Where `EnemyFormulaData` holds hp 1, attack 2 and experience 3 of a role. Worlds 1 to 10 have their own curves. */
export const formulaId = (role: Role, value: 1 | 2 | 3, world: number) => (world === 0 ? 0 : 100) + 10 * role + value;
