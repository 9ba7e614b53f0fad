import type { BgmName, SoundName } from '../../src/base/define/game/sounds.ts';
import { battle } from './battle.ts';
import { effects } from './effects.ts';
import { harvest } from './harvest.ts';
import type { Clip } from './kit/clip.ts';
import { maze } from './tunes/maze.ts';
import { stage } from './tunes/stage.ts';
import { town } from './tunes/town.ts';

/** Every clip of the game by its asset name. */
export const clips: Record<SoundName | BgmName | keyof typeof harvest | keyof typeof battle, Clip> = {
  ...effects,
  ...harvest,
  ...battle,
  bgm_0: town,
  bgm_1: maze,
  bgm_2: stage,
};
