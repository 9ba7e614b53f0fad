import { matte } from '../../draw/materials.ts';
import { line, type Svg } from '../../draw/svg.ts';
import type { Tones } from '../../palette.ts';

/** Something soft that is closed at the rim. */
export const band = (tones: Tones, seam = tones[2]): Svg =>
  matte('M-42,-10C-24,0 24,0 42,-10L43,6C24,18 -24,18 -43,6Z', tones, { depth: 0.6 }) +
  line('M-30,4C-16,9 16,9 30,4', 3, seam);

/** A cap that fits every head. */
export const dome = (tones: Tones, height = 42, inside: Svg = ''): Svg =>
  matte(
    `M-40,2C-44,${-height * 0.62} -24,${-height} 0,${-height}C24,${-height} 44,${-height * 0.62} 40,2C24,12 -24,12 -40,2Z`,
    tones,
    { depth: 0.9, inside },
  );
