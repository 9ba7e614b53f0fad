import { EMBER, type Tones } from '../palette.ts';
import { at, clipped, line, oval, type Svg, shape } from './svg.ts';

interface Surface {
  /** How far light and shade reach in: the width of the shape / 90, from 0.4 to 1.8. */
  depth?: number;
  /** Width of the outer line; 0 for none. */
  ink?: number;
  /** Drawn on the surface, inside the outline. */
  inside?: Svg;
}

const outline = (path: string, ink = 5): Svg => (ink ? line(path, ink) : '');
const moved = (x: number, y: number, scale: number) => ({ move: `translate(${x * scale},${y * scale})` });

/** Heroes, gems and what can be touched: lit from the top left, glowing out at the lower right. */
export const jelly = (path: string, [base, shade, glow]: Tones, { depth = 1, ink, inside = '' }: Surface = {}): Svg =>
  clipped(
    path,
    shape(path, glow) + shape(path, shade, moved(-5, -5, depth)) + shape(path, base, moved(-13, -12, depth)) + inside,
  ) + outline(path, ink);

const EVERYTHING = 'M-3000,-3000H3000V3000H-3000Z';

/** The world and everything in it: a light edge at the top left, one shade at the lower right. */
export const matte = (path: string, [base, shade, light]: Tones, { depth = 1, ink, inside = '' }: Surface = {}): Svg =>
  clipped(
    path,
    shape(path, light) +
      shape(path, base, moved(3, 3, depth)) +
      `<path d="${EVERYTHING}${path}" fill="${shade}" fill-rule="evenodd" transform="translate(${-7 * depth},${-7 * depth})"/>` +
      inside,
  ) + outline(path, ink);

export const groundShadow = (radiusX: number, radiusY = radiusX * 0.28, x = 0, y = 0): Svg =>
  oval(x, y, radiusX, radiusY, '#1B1330', { opacity: 0.26 });

/** A line in a colour of its own between two edges of ink, for handles, twigs and cords. */
export const cord = (path: string, width: number, colour: string, edge = 4): Svg =>
  line(path, width + 2 * edge) + line(path, width, colour);

// Thorn: what foes are made of is matte, cut straight, and the only light in it is stolen.

/** One slanted ember eye; the mirrored one looks the other way. */
export const emberEye = (x: number, y: number, size = 1, side: 1 | -1 = 1): Svg =>
  at(
    x,
    y,
    shape('M-10,-7L9,0C9,8 -8,9 -10,-7Z', EMBER.glow, { ink: 4 / size }) +
      shape('M-6,-2.5L5,1.5C3,5 -5,5 -6,-2.5Z', EMBER.core),
    0,
    [size * side, size],
  );

/** A crack with fire behind it. */
export const crack = (path: string, width = 8): Svg =>
  line(path, width, EMBER.glow) + line(path, width * 0.4, EMBER.core);

/** Spikes given as x, y, angle and size each. */
export const spikes = (
  places: readonly (readonly [x: number, y: number, angle: number, size?: number])[],
  length: number,
  width: number,
  tones: Tones,
  depth = 0.5,
): Svg =>
  places
    .map(([x, y, angle, size = 1]) =>
      at(x, y, matte(`M${-width * size},3L0,${-length * size}L${width * size},3Z`, tones, { depth, ink: 4.5 }), angle),
    )
    .join('');

/** A row of teeth; a negative height lets them point up. */
export function teeth(left: number, right: number, y: number, count: number, height: number, colour = '#FFF6DC'): Svg {
  const step = (right - left) / count;
  let path = '';
  for (let i = 0; i < count; i++) {
    const x = left + i * step;
    path += `M${x},${y}L${x + step / 2},${y + height * (i % 2 ? 0.75 : 1)}L${x + step},${y}Z`;
  }
  return shape(path, colour, { ink: 3 });
}

/** A tongue of fire, standing on its origin. */
export const flame = (x: number, y: number, size = 1): Svg =>
  at(
    x,
    y,
    shape('M0,-34C16,-16 18,-6 10,4C4,10 -6,10 -11,3C-17,-8 -3,-14 0,-34Z', EMBER.glow, { ink: 4.5 / size }) +
      shape('M0,-14C7,-6 7,0 4,4C1,7 -5,6 -5,1C-5,-5 0,-8 0,-14Z', EMBER.core),
    0,
    size,
  );
