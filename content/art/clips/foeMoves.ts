import type { Clip } from '../../../src/engine/animation/Clip.ts';
import type { FoeKind } from '../foeRigs.ts';
import { alternate, type Pose, type PoseKey, posed, tremble } from './poses.ts';

/** How a foe performs a skill. Its script fires when the wind-up is over, so that picture and hit agree. */
interface Move {
  readonly windUp: number;
  readonly clip: Clip;
}

const move = (windUp: number, ...keys: PoseKey[]): Move => ({ windUp, clip: posed([0, {}], ...keys) });

/** Seconds in the air in a leap, and of a dash. */
export const [LEAP_SECONDS, DASH_SECONDS] = [0.4, 0.5];
/** Seconds that a ram takes to turn round for its second dash. */
export const TURN_SECONDS = 0.9;

const bite = move(
  0.3,
  [0.22, { x: -12, lean: -14, wide: 0.92, glare: 1.15, swing: 50, sway: 16 }, 'quadOut'],
  [0.3, { x: 30, lean: 18, wide: 1.14, glare: 1.15, swing: -35, hat: 7, sway: -20 }, 'quadIn'],
  [0.38, { x: 26, lean: 14, wide: 1.08, swing: -35, sway: -10 }],
  [0.6, {}],
);

const spit = move(
  0.3,
  [0.24, { lean: -10, wide: 0.86, size: 1.06, arms: 25, glare: 1.15, sway: 12 }, 'quadOut'],
  [0.3, { x: 8, lean: 12, wide: 1.16, arms: -15, hat: 8, sway: -18 }, 'quadIn'],
  [0.42, { x: -10, lean: -5, wide: 0.97, hat: 2 }],
  [0.6, {}],
);

const toss = move(
  0.35,
  [0.27, { wide: 1.24, arms: -10, hat: -5, glare: 0.6 }, 'quadOut'],
  [0.35, { y: 10, wide: 0.8, lean: 5, arms: 14, hat: 18, glare: 1.2 }, 'quadIn'],
  [0.52, { wide: 1.08, hat: -2 }],
  [0.68, {}],
);

const cast = move(
  0.4,
  [0.3, { y: 12, lean: -7, wide: 0.92, arms: 40, glare: 1.2, sway: 30 }, 'quadOut'],
  [0.4, { x: 10, y: 4, lean: 9, wide: 1.06, arms: 10, swing: 25, hat: 6, sway: -50 }, 'quadIn'],
  [0.7, {}],
);

/** A big one raises its arm and brings it down. */
const swipe = move(
  0.45,
  [0.35, { x: -14, lean: -9, wide: 0.95, arms: 55, swing: 60, glare: 1.15, sway: 10 }, 'quadOut'],
  [0.45, { x: 40, lean: 13, wide: 1.08, arms: 10, swing: -15, hat: 10, sway: -14 }, 'quadIn'],
  [0.58, { x: 36, lean: 11, wide: 1.05, arms: 10, swing: -15 }],
  [0.9, {}],
);

/** Crouches, jumps and comes down flat when the wind-up is over. */
function slam(windUp: number, height: number): Move {
  const air = Math.min(0.5, windUp * 0.6);
  const crouch: Pose = { wide: 1.18, arms: -12, glare: 1.2 };
  return move(
    windUp,
    ...tremble((windUp - air) / 2, windUp - air, crouch),
    [windUp - air, crouch],
    [windUp - air * 0.35, { y: height, wide: 0.88, arms: 85, glare: 1.2, hat: -4, sway: 20 }, 'quadOut'],
    [windUp, { wide: 0.94, arms: 60, hat: 16, sway: 20 }, 'cubicIn'],
    [windUp + 0.06, { wide: 1.32, arms: -8, glare: 0.5, hat: 8, sway: -25 }, 'quadOut'],
    [windUp + 0.28, { wide: 0.96 }],
    [windUp + 0.45, {}],
  );
}

const leap = move(
  0.95,
  ...tremble(0.2, 0.55, { wide: 1.26, lean: -6, glare: 1.2, hat: -4 }),
  [0.95 - LEAP_SECONDS, { wide: 1.26, glare: 1.2 }],
  [0.95 - LEAP_SECONDS / 2, { y: 105, wide: 0.84, lean: 14, glare: 1.2 }, 'quadOut'],
  [0.95, { wide: 0.92, lean: 4, hat: 16 }, 'quadIn'],
  [1.01, { wide: 1.36, glare: 0.5, hat: 6 }, 'quadOut'],
  [1.3, {}],
);

/** Backs off and paws the ground from `start` on, then runs with its head down. */
function dash(start: number, windUp: number): PoseKey[] {
  const ready: Pose = { x: -16, lean: -9, wide: 1.06, glare: 1.2, swing: 25 };
  const running: Pose = { x: 12, lean: 15, wide: 1.1, glare: 1.2, swing: -45 };
  const go = start + windUp;
  return [
    ...alternate(start + 0.2, go, 0.1, { ...ready, step: 12, sway: 20 }, { ...ready, x: -12, sway: -20 }),
    ...alternate(go + 0.03, go + DASH_SECONDS, 0.07, { ...running, step: 10, y: 7 }, { ...running, step: -10 }),
    [go + DASH_SECONDS + 0.08, { lean: -12, wide: 1.12, hat: 9, sway: 25 }],
  ];
}

const charge = move(0.9, ...dash(0, 0.9), [1.7, {}]);

const chargeTwice = move(0.9, ...dash(0, 0.9), ...dash(0.9 + DASH_SECONDS, TURN_SECONDS), [3.1, {}]);

/** Blows itself up and lets it all out. */
const swell = (windUp: number): Move =>
  move(
    windUp,
    [windUp * 0.5, { size: 1.12, lean: -6, arms: 20, glare: 1.1 }],
    ...tremble(windUp * 0.65, windUp - 0.06, { size: 1.2, lean: -9, arms: 30, glare: 1.2 }),
    [windUp, { x: 8, size: 0.94, lean: 13, wide: 1.16, arms: -15, hat: 14, sway: -25 }],
    [windUp + 0.14, { x: -12, lean: -6, wide: 0.94 }],
    [windUp + 0.4, {}],
  );

/** Gathers itself, then stands tall with its arms up for `seconds`. */
function roar(windUp: number, seconds: number): Move {
  const tall: Pose = { wide: 0.9, size: 1.07, lean: -4, arms: 80, glare: 1.25, hat: 10, sway: 25 };
  return move(
    windUp,
    [windUp - 0.15, { wide: 1.16, lean: 5, arms: -14, glare: 0.5, hat: -4 }],
    ...tremble(windUp, windUp + seconds, tall, 3),
    [windUp + seconds + 0.3, {}],
  );
}

/** Lifts something over its head and throws it. */
function hurl(windUp: number): Move {
  const lifted: Pose = { x: -12, lean: -11, wide: 0.93, arms: 115, glare: 1.2, sway: 12 };
  return move(
    windUp,
    [windUp * 0.3, { wide: 1.12, lean: 6, arms: -14 }],
    ...tremble(windUp * 0.65, windUp - 0.1, lifted),
    [windUp, { x: 26, lean: 14, wide: 1.1, arms: 5, hat: 12, sway: -16 }, 'quadIn'],
    [windUp + 0.15, { x: 22, lean: 11, wide: 1.06 }],
    [windUp + 0.5, {}],
  );
}

/** Three beats, half a second apart. */
const drumRoll = move(
  0.7,
  [0.3, { wide: 1.12, arms: -10, glare: 1.2 }],
  ...[0.7, 1.2, 1.7].flatMap((beat): PoseKey[] => [
    [beat - 0.14, { y: 30, wide: 0.9, arms: 80, glare: 1.2 }, 'quadOut'],
    [beat, { wide: 1.2, arms: -15, hat: 12 }, 'quadIn'],
  ]),
  [2.05, {}],
);

/** Narrows and flips over before it gets too thin to see. */
function halfTurn(start: number, side: number): PoseKey[] {
  const spinning: Pose = { y: 16, arms: 55, hat: 8 };
  return [
    [start, { ...spinning, turn: side }, 'quadOut'],
    [start + 0.12, { ...spinning, turn: 0.6 * side }, 'quadIn'],
    [start + 0.1201, { ...spinning, turn: -0.6 * side }],
  ];
}

/** Spins on the spot for two seconds. */
const whirl = move(
  0.8,
  [0.55, { wide: 1.14, lean: -7, arms: -14, swing: 20, glare: 1.2 }],
  ...Array.from({ length: 8 }, (_, index) => halfTurn(0.8 + index * 0.24, index % 2 === 0 ? 1 : -1)).flat(),
  [2.85, { wide: 1.1, lean: 6, glare: 0.5 }],
  [3.1, {}],
);

/** Sinks into the ground. */
const dive = move(
  0.5,
  [0.25, { y: 26, wide: 0.88, arms: 70, glare: 1.2 }, 'quadOut'],
  [0.5, { wide: 2.2, size: 0.2, arms: 90 }, 'quadIn'],
  [0.6, { wide: 2.2, size: 0 }],
);

/** Comes out of the ground again. */
export const emerge: Clip = posed(
  [0, { wide: 2, size: 0.3, arms: 90 }],
  [0.16, { y: 46, wide: 0.82, size: 1.08, arms: 90, glare: 1.25, hat: -4 }, 'quadOut'],
  [0.36, { wide: 1.14, arms: -10, hat: 12 }, 'quadIn'],
  [0.6, {}],
);

const stomp = slam(1.2, 130);
const call = roar(0.7, 0.6);

/** The move of each skill, in the order of the skills: the plain attack first. */
export const MOVES: Readonly<Record<FoeKind, readonly Move[]>> = {
  hop: [bite, leap],
  spit: [spit, swell(0.8)],
  lump: [bite, slam(1.1, 80)],
  lob: [toss, swell(1)],
  swarm: [bite],
  rush: [bite, charge],
  mend: [cast, roar(0.5, 0.3)],
  ram: [bite, chargeTwice, call],
  drum: [slam(0.45, 34), drumRoll, call],
  stomp: [swipe, stomp, hurl(0.7)],
  throw: [swipe, slam(1.3, 90), hurl(0.9)],
  call: [cast, roar(0.6, 0.9), call, swell(0.8)],
  dance: [swipe, dive, whirl],
  hush: [cast, stomp, hurl(0.9), call, whirl],
};

/** The name of the clip of a skill, by its place among the foe's skills. */
export const clipOfSkill = (index: number): string => (index === 0 ? 'attack' : `skill_${index}`);
