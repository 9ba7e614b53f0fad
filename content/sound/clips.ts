import type { BgmName, SoundName } from '../../src/base/define/game/sounds.ts';
import { effects, step } from './effects.ts';
import { harvest } from './harvest.ts';
import type { Clip } from './kit/clip.ts';
import { maze } from './tunes/maze.ts';
import { stage } from './tunes/stage.ts';
import { town } from './tunes/town.ts';

/** Every clip of the game by its asset name. */
export const clips: Record<SoundName | BgmName | keyof typeof harvest | 'se_step', Clip> = {
  ...effects,
  ...harvest,
  se_step: step,
  bgm_0: town,
  bgm_1: maze,
  bgm_2: stage,
};
