import { jelly, matte } from '../../draw/materials.ts';
import { at, oval, type Svg } from '../../draw/svg.ts';
import { MATTER, type Tones } from '../../palette.ts';

export const handle = (tones: Tones = MATTER.wood, length = 46, width = 5): Svg =>
  matte(
    `M${-width},18L${-width * 0.85},${-length}H${width * 0.85}L${width},18C${width},24 ${-width},24 ${-width},18Z`,
    tones,
    { depth: 0.4, ink: 4.5 },
  );

/** The drop of light that a mage works with. */
export const drop = (x: number, y: number, tones: Tones, size = 1): Svg =>
  at(
    x,
    y,
    jelly('M2,-20C14,-12 17,-4 15,3C12,13 -8,13 -11,3C-13,-4 -10,-12 2,-20Z', tones, { depth: 0.5, ink: 4.5 }) +
      oval(-3, -4, 2.8, 4.4, '#fff', { opacity: 0.9 }),
    0,
    size,
  );
