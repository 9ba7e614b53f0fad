/*
 * Builds two SVG pictures by joining strings, where a later piece lies over an earlier one. The
 * map sheet takes the peaks inside its own outline, and the trail, tent, cross and rolled ends
 * follow on top. The free place is a dashed disc with a plus.
 */
import { matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, dashes, line, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { INK, MATTER } from '../palette.ts';
import { tent } from '../town/things.ts';

const { cloth, wood, red } = MATTER;

/**
 * The triangle's foot is its origin, so peaks of different sizes share one ground line at -24.
 */
const peak = (x: number, size: number): Svg => at(x, -24, shape(polygon(-22, 0, 0, -24, 22, 0), cloth[1]), 0, size);

/**
 * Reaches from -68 to 68, which is 8 past the sheet's corners at 60, so the rolls drawn last hide
 * both edges.
 */
const roll = (x: number): Svg => matte(roundedBox(x - 13, -68, 26, 136, 12), cloth, { depth: 0.8 });

/** An unrolled map with the trail from the camp to the find, 400 long at a height of 24. */
const routeMap = (): Svg =>
  matte('M-296,-60C-150,-66 150,-54 296,-60V60C150,66 -150,54 -296,60Z', cloth, {
    depth: 0.8,
    inside: peak(-130, 1) + peak(-100, 0.7) + peak(30, 0.8) + peak(130, 1.1) + peak(100, 0.6),
  }) +
  dashes('M-200,-22Q-150,-6 -100,-20T0,-22T100,-20T200,-22', 5, wood[1], 12, 10) +
  at(-242, -6, tent(), 0, 0.36) +
  line('M226,-38l26,26M252,-38l-26,26', 8, red[0]) +
  roll(-295) +
  roll(295);

/** A free place in the party. */
const freePlace = (): Svg =>
  shape(ovalPath(0, 0, 44, 44), INK, { opacity: 0.55 }) +
  dashes(ovalPath(0, 0, 44, 44), 5, '#fff', 14, 9) +
  line('M-16,0H16M0,-16V16', 17) +
  line('M-16,0H16M0,-16V16', 8, '#fff');

export const expeditionPictures = (): Pictures =>
  below('texture/ui/expedition', { map: part(routeMap()), free: part(freePlace()) });
