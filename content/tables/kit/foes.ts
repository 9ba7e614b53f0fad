import { GD } from '../../../src/base/define/GD.ts';
import { inWorld } from '../../art/looks/names.ts';
import type { GloobName } from '../../art/rigs.ts';
import { Buff } from './buffs.ts';
import type { Bullet } from './bullets.ts';
import { RIGS, type RigName } from './foeRigs.ts';
import { ROLES } from './roles.ts';
import type { Skill } from './skills.ts';

const { BuffType } = GD;

interface World {
  /** Runs ask for the first three. */
  ordinary: readonly [RigName, RigName, RigName, ...RigName[]];
  elite: RigName;
  boss: RigName;
  /** The `BuffType` that its foes do not feel. */
  immune?: number;
  /** What special hits leave on heroes. */
  buff?: number;
}

/** The foes of worlds 0 to 10. Their ids are 100 x world + 1, 2, 3 and so on, 11 for the elite and 21 for the boss. */
export const FOE_WORLDS: readonly World[] = [
  { ordinary: ['hop', 'spit', 'lump'], elite: 'ram', boss: 'stomp' },
  { ordinary: ['hop', 'lob', 'swarm'], elite: 'drum', boss: 'stomp', immune: BuffType.Fly, buff: Buff.Soggy },
  { ordinary: ['hop', 'spit', 'lump'], elite: 'ram', boss: 'thrower', immune: BuffType.Burn, buff: Buff.Soot },
  { ordinary: ['spit', 'rush', 'mend'], elite: 'drum', boss: 'dancer', immune: BuffType.Freeze },
  { ordinary: ['hop', 'lob', 'swarm'], elite: 'ram', boss: 'caller', immune: BuffType.Burn },
  { ordinary: ['hop', 'spit', 'mend'], elite: 'drum', boss: 'dancer', immune: BuffType.Frostbite, buff: Buff.Soggy },
  { ordinary: ['swarm', 'rush', 'lump'], elite: 'ram', boss: 'thrower', immune: BuffType.Hurt },
  { ordinary: ['lob', 'lump', 'rush'], elite: 'drum', boss: 'caller', immune: BuffType.Poison, buff: Buff.Soggy },
  { ordinary: ['mend', 'spit', 'rush'], elite: 'ram', boss: 'dancer', immune: BuffType.Poison },
  { ordinary: ['hop', 'spit', 'lob'], elite: 'drum', boss: 'thrower', immune: BuffType.Fly, buff: Buff.Soot },
  { ordinary: ['swarm', 'spit', 'mend'], elite: 'drum', boss: 'hush', immune: BuffType.Stun, buff: Buff.Soot },
];

/** Stumpjaw guards the way to Gloomcap. */
export const [STUMPJAW, GLOOMCAP] = [21, 22];

/** A foe with skills of its own. */
export interface Fighter {
  id: number;
  world: number;
  rig: RigName;
}

export const FIGHTERS: readonly Fighter[] = FOE_WORLDS.flatMap(({ ordinary, elite, boss }, world) => {
  const foe = (place: number, rig: RigName): Fighter => ({ id: 100 * world + place, world, rig });
  const foes = [...ordinary.map((rig, index) => foe(1 + index, rig)), foe(11, elite), foe(21, boss)];
  return world === 0 ? [...foes, foe(GLOOMCAP, 'caller')] : foes;
});

/** The `BuffType` that each boss of the day, 50 to 56, feels most. */
export const DAILY_BOSSES: readonly number[] = [
  BuffType.Burn,
  BuffType.Poison,
  BuffType.Freeze,
  BuffType.Hurt,
  BuffType.Stun,
  BuffType.Burn,
  BuffType.Poison,
];

/** Gloobs that the Hush has borrowed; they look like heroes and have only a plain attack. */
export const SHADOWS: readonly (Fighter & { model: GloobName; weapon: number })[] = [
  { id: 60, world: 0, rig: 'hop', model: 'pip', weapon: 1 },
  { id: 61, world: 0, rig: 'spit', model: 'fen', weapon: 2 },
  { id: 62, world: 0, rig: 'mend', model: 'dewey', weapon: 3 },
];

/** Who calls helpers, how many of which kind and for how many seconds; `SummonData` counts them from 10. */
const CALLS: Readonly<Partial<Record<RigName, readonly [helper: number, count: number, seconds: number][]>>> = {
  ram: [[31, 3, 20]],
  // They are gone before it calls again. Two troops at once would heal it faster than a team can hurt it.
  caller: [[33, 3, 12]],
  hush: [
    [31, 3, 20],
    [33, 2, 20],
  ],
};
export const HELPERS = FIGHTERS.flatMap(({ id, world, rig }) =>
  (CALLS[rig] ?? []).map(([helper, num, life]) => ({ caller: id, mId: 100 * world + helper, num, life })),
).map((call, index) => ({ id: 10 + index, ...call }));

/** A bullet, and what it drops, in the colour of a world. */
const coloured = (bullet: Bullet, world: number): Bullet => ({
  ...bullet,
  model: inWorld(bullet.model, world),
  drops: bullet.drops && coloured(bullet.drops, world),
});

/** The skills of a foe, numbered like its bullets from `firstOfFoe`. */
export function skillsOf({ id, world, rig }: Fighter): Skill[] {
  const { buff } = FOE_WORLDS[world];
  const helpers = HELPERS.filter(({ caller }) => caller === id).map((call) => call.id);
  const { role, skills } = RIGS[rig];
  return skills({ buff: buff === undefined ? [] : [buff], helpers }).map((skill: Partial<Skill>) => ({
    cd: ROLES[role].cd,
    ...skill,
    bullets: skill.bullets?.map((bullet) => coloured(bullet, world)),
  }));
}
