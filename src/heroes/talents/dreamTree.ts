import type { Point } from '../../engine/index.ts';

/** A talent's place in the advanced tree, from the middle of the page's lower edge. */
export interface TreeNode extends Point {
  /** The key of its row in `TalentAdvData`. */
  id: number;
  /** The talent that it grows from. */
  before: TreeNode | null;
}

export const WORLDS = 10;
const FIRST_FORK = 500;
const FORK_PITCH = 280;
const FIRST_BRANCH_ID = WORLDS;
const FIRST_ROOT_ID = 50;

export const TREE_HEIGHT = FIRST_FORK + FORK_PITCH * WORLDS + 240;

type Offset = readonly [x: number, y: number];

/** Offsets from the trunk, to the right; the left side mirrors them. */
const BRANCH: readonly Offset[] = [
  [160, 30],
  [280, 120],
];
const ROOT: readonly Offset[] = [
  [130, -150],
  [265, -235],
  [140, -350],
];

function grow(fork: TreeNode, offsets: readonly Offset[], side: number, idAt: (step: number) => number): TreeNode[] {
  let before = fork;
  return offsets.map(([x, y], step) => {
    before = { id: idAt(step), x: side * x, y: fork.y + y, before };
    return before;
  });
}

/**
 * The trunk opens the expeditions, world by world. Each fork has a branch of more places to the left and one of more
 * yield to the right. The roots hold what helps everywhere.
 */
export function dreamTree(): TreeNode[] {
  const trunk: TreeNode[] = [];
  for (let id = 0; id < WORLDS; id++)
    trunk.push({ id, x: 0, y: FIRST_FORK + FORK_PITCH * id, before: trunk.at(-1) ?? null });
  const limbs = [-1, 1].flatMap((side, order) => [
    ...trunk.flatMap((fork) => grow(fork, BRANCH, side, (step) => FIRST_BRANCH_ID + 4 * fork.id + 2 * order + step)),
    ...grow(trunk[0], ROOT, side, (step) => FIRST_ROOT_ID + 2 * step + order),
  ]);
  return [...trunk, ...limbs];
}
