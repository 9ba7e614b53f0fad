import { GD } from '../../../src/base/define/GD.ts';
import type { Reward } from '../../../src/base/tables/columns.ts';

export const item = (id: number, count: number): Reward => ({ type: GD.ResType.Item, id, count });

/** Pieces of a hero. */
export const hero = (id: number, count: number): Reward => ({ type: GD.ResType.Hero, id, count });
