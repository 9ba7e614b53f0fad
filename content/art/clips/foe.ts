/*
 * Puts together the full clip table of a foe from its name. The look found in FOES decides
 * everything: its joints and rig, together with a list of flying names, choose how it waits and
 * moves, and the rig alone chooses its skill clips and its death. Most clips here are lists of
 * poses that `posed` turns into tracks, with `alternate` and `tremble` adding the repeated keys.
 */
import type { Clip } from '../../../src/engine/animation/Clip.ts';
import { FOES, type FoeLook, type FoeName, isBossKind } from '../foeRigs.ts';
import { clipOfSkill, emerge, MOVES } from './foeMoves.ts';
import { alternate, type Pose, type PoseKey, posed, tremble } from './poses.ts';

/** How a foe waits and gets about. */
interface Gait {
  /**
   * These field names become clip names, because `foeClips` spreads the whole gait into its table.
   */
  idle: Clip;
  move: Clip;
}

/** Two breaths with one blink. */
function breathing(breath: number, depth: number): Clip {
  // With a depth of 0.045 the figure gets 1.045 wide and 1 / 1.045, about 0.957, high.
  const out: Pose = { wide: 1 + depth, arms: 5, hat: -2.5 };
  // For a breath of 1.2 the clip lasts 2.4 seconds. The rest key at 2.24 keeps the eyes open until
  // the blink, which is deepest at 2.32.
  return posed(
    [0, {}],
    [breath * 0.5, { ...out, sway: 8 }],
    [breath, {}],
    [breath * 1.5, { ...out, sway: -8 }],
    [breath * 2 - 0.16, {}],
    [breath * 2 - 0.08, { glare: 0.2 }],
    [breath * 2, {}],
  );
}

/**
 * The move ends in the squashed pose it starts with, so hops follow each other without a break.
 */
const hopping: Gait = {
  idle: breathing(1.2, 0.045),
  move: posed(
    [0, { wide: 1.14, lean: 2, hat: -2 }],
    [0.2, { y: 20, wide: 0.9, lean: 8, arms: 22, hat: 1, sway: 14 }, 'quadOut'],
    [0.36, { wide: 0.98, lean: 2, arms: 12, hat: 6, sway: -8 }, 'quadIn'],
    [0.44, { wide: 1.14, lean: 2, hat: -2 }, 'quadOut'],
  ),
};

/** One step with each foot; it rocks from side to side by `rock` degrees. */
function steps(step: number, lift: number, rock: number): Clip {
  const down: Pose = { wide: 1.05, lean: 2, hat: 2 };
  // Side 1 lifts the back foot and -1 the front foot, but the body rises both times. With a lift
  // of 10 and a rock of 5, y is 5 and the lean is 7, then -3.
  const up = (side: number): Pose => ({
    y: lift * 0.5,
    wide: 0.97,
    lean: 2 + side * rock,
    step: side * lift,
    swing: side * 14,
    sway: side * 12,
  });
  return posed(
    [0, down],
    [step * 0.55, up(1), 'quadOut'],
    [step, down, 'quadIn'],
    [step * 1.55, up(-1), 'quadOut'],
    [step * 2, down, 'quadIn'],
  );
}

const walking: Gait = { idle: breathing(1.4, 0.035), move: steps(0.24, 10, 5) };
const striding: Gait = { idle: breathing(1.8, 0.028), move: steps(0.4, 18, 4) };

const flying: Gait = {
  idle: posed(
    ...Array.from({ length: 9 }, (_, beat): PoseKey => {
      // One full wave over beats 0 to 8: the height goes 9, 15, 9, 3, 9, and the last key matches
      // the first.
      const wave = Math.sin((beat * Math.PI) / 4);
      // Arms change at each beat, so there are four flaps to one rise and fall.
      return [beat * 0.16, { y: 9 + 6 * wave, arms: beat % 2 ? 20 : -14, sway: 14 * wave }];
    }),
  ),
  move: posed(
    ...alternate(0, 0.3, 0.12, { y: 10, lean: 11, arms: 30, sway: -22 }, { y: 17, lean: 9, arms: -22, sway: -6 }),
  ),
};

/** For bosses without feet: they sweep along just above the ground. */
const gliding: Gait = {
  idle: breathing(1.8, 0.028),
  move: posed(
    ...alternate(
      0,
      1,
      0.42,
      { y: 2, lean: 2, wide: 1.05, arms: 6, sway: 6 },
      { y: 20, lean: 7, wide: 0.96, arms: 26, hat: 4, sway: -6 },
    ),
  ),
};

const FLYERS: ReadonlySet<FoeName> = new Set([
  'gullet',
  'cinder_moth',
  'echo_carp',
  'corkfly',
  'moth_scout',
  'spark_kite',
  'glimmer',
]);

/**
 * The order of the tests matters: a listed flyer flies whatever its rig or joints, and bosses are
 * sorted out before the common foes.
 */
function gaitOf(name: FoeName): Gait {
  const { rig, joints }: FoeLook = FOES[name];
  if (FLYERS.has(name)) return flying;
  if (isBossKind(rig)) return 'leg_l' in joints ? striding : gliding;
  // The "hop" rig hops even if it has legs.
  return 'leg_l' in joints && rig !== 'hop' ? walking : hopping;
}

/** The embers go out and it swells; where the clip ends it pops into bubbles. */
const death = posed(
  [0, { lean: -14, wide: 0.88, arms: 50, hat: 10, glare: 1.2 }],
  [0.18, { x: -8, lean: -5, wide: 1.2, arms: -12, glare: 0.1 }],
  [0.36, { x: -8, y: 8, size: 1.28, arms: 60, hat: 16, glare: 0.1 }, 'quadIn'],
);

/** A boss staggers and shakes first. */
const bossDeath = posed(
  [0, { lean: -10, wide: 0.92, arms: 80, hat: 14, glare: 1.3 }],
  ...tremble(0.2, 0.8, { lean: -6, wide: 0.94, arms: 90, hat: 10, glare: 1.3 }, 7),
  [1.05, { lean: 5, wide: 1.22, arms: -14, glare: 0.1 }],
  [1.4, { y: 10, size: 1.22, arms: 70, hat: 28, glare: 0.1 }, 'cubicIn'],
);

/** All clips of a foe. */
export function foeClips(name: FoeName): Record<string, Clip> {
  const { rig }: FoeLook = FOES[name];
  // Skills are named by their place, so a rig with three moves gets "attack", "skill_1" and
  // "skill_2". For rigs other than "dance" the spread of `false` adds nothing.
  return {
    ...gaitOf(name),
    ...Object.fromEntries(MOVES[rig].map(({ clip }, index) => [clipOfSkill(index), clip])),
    ...(rig === 'dance' && { emerge }),
    death: isBossKind(rig) ? bossDeath : death,
  };
}
