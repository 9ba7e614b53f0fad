import { Buff } from './buffs.ts';
import { around, BLOW, beam, boomerang, homing, lob, MAGIC, onEach, straight, strike } from './bullets.ts';
import { Role } from './roles.ts';
import type { Skill } from './skills.ts';

/** What differs between foes that fight alike. */
interface Manner {
  /** What the special hits of their world leave on heroes. */
  buff?: readonly number[];
  /** Whom they call, as rows of `SummonData`. */
  helpers?: readonly number[];
}

interface Rig {
  role: Role;
  /** Marks the ground, waits, fires: whoever leaves the mark in time is not hit. */
  aiScript: string;
  /** The plain attack and the special skills, whose place the script knows. */
  skills: (manner: Manner) => Partial<Skill>[];
}

/** A foe notices heroes 280 px beyond its longest range: long ones wake up the neighbours. */
const FAR = 300;
const BOSS_FAR = 400;
/** As far as melee heroes stand from a boss. */
const BOSS_NEAR = 175;

/** Readied by three attacks and six seconds, unless a skill says otherwise. */
const SPECIAL = { type: 1, countCD: 3, cd: 6 };
const many = { hits: 9, hitEff: BLOW };
/** Marks the ground where something comes down when the time is over. */
const mark = (radius: number, life: number) => onEach('mark', radius, { life, hits: 0, dl: 1 });

const stomp = { ...SPECIAL, range: 180, per: 170, bullets: [around('stomp', 200, { ...many, dl: 1 })] };
const rocks = {
  ...SPECIAL,
  range: BOSS_FAR,
  per: 130,
  countCD: 5,
  bltNum: 3,
  bullets: [mark(90, 1), lob('rockfall', 90, 1, 220, many)],
};
/** The plain attack of a boss that cannot walk: it reaches farther than any hero. */
export const THROWN_ROCK = { range: 560, bltNum: 1, bullets: [lob('rockfall', 60, 0.6, 140, { ...many, hits: 3 })] };
/** Five lanes; the sixth, behind its back, stays free. */
const lanes = {
  ...SPECIAL,
  range: BOSS_FAR,
  per: 190,
  bltNum: 5,
  bltAngle: 60,
  bullets: [straight('boulder', 60, 460, 460, many)],
};
const blade = {
  ...SPECIAL,
  range: BOSS_FAR,
  per: 120,
  countCD: 5,
  bullets: [boomerang('boomerang', 50, 1.6, 380, many)],
};
const spiral = {
  ...SPECIAL,
  range: BOSS_FAR,
  per: 60,
  countCD: 6,
  shot: 8,
  shotCD: 0.25,
  bltNum: 6,
  bltAngle: 60,
  addAngle: 15,
  bullets: [straight('spiral', 16, 240, 520, { hitEff: MAGIC })],
};
const call = (summons: Manner['helpers']) => ({ ...SPECIAL, range: FAR, countCD: 4, cd: 18, summons });

/** A spore that lands somewhere around its owner, marks the place and bursts there. */
const spore = (distance: number) => {
  const burst = strike('spore_burst', 80, { ...many, hits: 4 });
  const place = strike('mark', 80, { life: 0.95, hits: 0, dl: 1, subDelay: 0.9, subInv: 9, drops: burst });
  return straight('spore', 10, 800, 400, { hits: 0, subDelay: distance / 800, subInv: 9, drops: place });
};
const rain = {
  ...SPECIAL,
  range: BOSS_FAR,
  per: 90,
  shot: 9,
  shotCD: 0.12,
  // The turn of each volley never meets a place twice.
  addAngle: 137,
  bltType: 1 as const,
  bullets: [spore(100), spore(200), spore(300)],
};
/** Marks the place where a hidden dancer comes out again, and strikes there. */
const ambush = strike('ambush_mark', 130, {
  life: 1.25,
  hits: 0,
  dl: 1,
  break: true,
  subDelay: 1.2,
  subInv: 9,
  drops: strike('pirouette', 130, many),
});
/** Each living helper gives it about 1 percent of its hp. */
const feast = {
  ...SPECIAL,
  range: BOSS_FAR,
  per: 300,
  countCD: 5,
  cd: 15,
  bltNum: 5,
  bullets: [beam('feast', 10, 0.5, { aimType: 2, hits: 0, subInv: 9, drops: around('fed', 30) })],
};

export const RIGS = {
  hop: {
    role: Role.Ordinary,
    aiScript: 'emy_hop',
    skills: () => [
      { range: 80, bullets: [strike('bite', 45, { hitEff: BLOW })] },
      // A leap to the aim.
      { ...SPECIAL, range: 220, per: 130, bullets: [strike('pounce', 90, { ...many, hits: 3, dl: 1 })] },
    ],
  },
  spit: {
    role: Role.Ranged,
    aiScript: 'emy_spit',
    skills: ({ buff }) => [
      { range: FAR, bullets: [straight('spit', 14, 260, 340, { hitEff: MAGIC })] },
      {
        ...SPECIAL,
        range: 300,
        per: 80,
        bltNum: 3,
        bltAngle: 18,
        bullets: [straight('fan', 14, 260, 340, { buff, hitEff: MAGIC })],
      },
    ],
  },
  lump: {
    role: Role.Tank,
    aiScript: 'emy_lump',
    skills: () => [
      { range: 90, per: 110, bullets: [strike('thump', 50, { hitEff: BLOW })] },
      {
        ...SPECIAL,
        range: 120,
        per: 150,
        bullets: [around('belly_flop', 130, { ...many, dl: 1, buff: [Buff.Dizzy] })],
      },
    ],
  },
  lob: {
    role: Role.Ranged,
    aiScript: 'emy_lob',
    skills: ({ buff }) => [
      { range: 280, bullets: [lob('glob', 40, 0.9, 120, { hits: 2, hitEff: MAGIC })] },
      {
        ...SPECIAL,
        range: 280,
        per: 40,
        bullets: [
          strike('puddle', 100, {
            life: 4,
            hits: 0,
            dl: 1,
            subInv: 1,
            drops: strike('seethe', 100, { ...many, buff }),
          }),
        ],
      },
    ],
  },
  swarm: {
    role: Role.Swarm,
    aiScript: 'emy_hop',
    skills: () => [{ range: 70, bullets: [strike('nip', 35, { hitEff: BLOW })] }],
  },
  rush: {
    role: Role.Ordinary,
    aiScript: 'emy_rush',
    skills: () => [
      { range: 85, per: 90, bullets: [strike('bite', 45, { hitEff: BLOW })] },
      { ...SPECIAL, range: FAR, per: 150, bullets: [around('dash', 45, { ...many, life: 0.5 })] },
    ],
  },
  mend: {
    role: Role.Ranged,
    aiScript: 'emy_mend',
    skills: () => [
      { range: 260, per: 70, bullets: [homing('wisp', 14, 200, 150, { hitEff: MAGIC })] },
      { ...SPECIAL, range: 260, per: 180, countCD: 2, cd: 7, bltNum: 2, bullets: [onEach('mend', 30, { aimType: 2 })] },
    ],
  },

  ram: {
    role: Role.Elite,
    aiScript: 'elite_ram',
    skills: ({ helpers }) => [
      { range: 110, bullets: [strike('maul', 70, { ...many, hits: 3 })] },
      // One volley for each of its two dashes.
      {
        ...SPECIAL,
        range: FAR,
        per: 170,
        shot: 2,
        shotCD: 1.4,
        bullets: [around('ram', 70, { ...many, life: 0.5, buff: [Buff.Dizzy] })],
      },
      { ...call(helpers), countCD: 6, cd: 20 },
    ],
  },
  drum: {
    role: Role.Elite,
    aiScript: 'elite_drum',
    skills: () => [
      { range: 130, per: 90, bullets: [around('drumbeat', 140, { ...many, dl: 1 })] },
      {
        ...SPECIAL,
        range: FAR,
        per: 70,
        shot: 3,
        shotCD: 0.5,
        bltNum: 8,
        bltAngle: 45,
        addAngle: 22,
        bullets: [straight('burr_ring', 16, 240, 480, { hitEff: MAGIC })],
      },
      {
        ...SPECIAL,
        range: FAR,
        countCD: 5,
        cd: 15,
        bltNum: 4,
        bullets: [onEach('bark', 30, { aimType: 2, per: 0, buff: [Buff.Bark] })],
      },
    ],
  },

  stomp: {
    role: Role.Boss,
    aiScript: 'boss_stomp',
    skills: () => [{ range: BOSS_NEAR, per: 60, bullets: [strike('maul', 90, { ...many, hits: 4 })] }, stomp, rocks],
  },
  thrower: {
    role: Role.Boss,
    aiScript: 'boss_throw',
    skills: () => [
      { range: FAR, per: 80, bltNum: 3, bltAngle: 14, bullets: [straight('knife', 18, 300, 420, { hitEff: BLOW })] },
      lanes,
      blade,
    ],
  },
  caller: {
    role: Role.Boss,
    aiScript: 'boss_call',
    skills: ({ helpers }) => [
      { range: FAR, per: 80, bltNum: 2, bltAngle: 30, bullets: [homing('wisp', 16, 220, 160, { hitEff: MAGIC })] },
      rain,
      call(helpers),
      feast,
    ],
  },
  dancer: {
    role: Role.Boss,
    aiScript: 'boss_dance',
    skills: () => [
      { range: BOSS_NEAR, per: 95, bullets: [strike('scythe', 70, { hitEff: BLOW })] },
      // Hides and comes out at the farthest hero.
      { ...SPECIAL, range: BOSS_FAR, per: 165, aimType: 1, bullets: [ambush] },
      { ...spiral, per: 50 },
    ],
  },
  /** A skill of each of the others. */
  hush: {
    role: Role.Boss,
    aiScript: 'boss_hush',
    skills: ({ helpers }) => [
      { range: FAR, per: 100, bltNum: 2, bltAngle: 30, bullets: [homing('wisp', 16, 220, 160, { hitEff: MAGIC })] },
      stomp,
      blade,
      call(helpers),
      spiral,
    ],
  },
} as const satisfies Record<string, Rig>;
export type RigName = keyof typeof RIGS;
