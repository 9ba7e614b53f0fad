// Landmarks are sketched about 280 wide and then enlarged, so these shapes have a thinner line than usual.
import { cord, groundShadow, matte } from '../draw/materials.ts';
import { at, line, mirrored, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, MATTER, type Tones } from '../palette.ts';
import { cushion } from '../town/nature.ts';

const ENLARGED = 1.6;
const INK_WIDTH = 3.4;

export const GLASS: Tones = ['#CFE8EE', '#93BFCC', '#FFFFFF'];
export const ICE: Tones = ['#B4E4F8', '#7FB8E0', '#F0FBFF'];
export const LIGHT = '#FFE08A';

/** The finished landmark, with a shadow that reaches so far to each side. */
export const landmark = (reach: number, ...parts: Svg[]): Svg =>
  at(0, 0, (reach ? groundShadow(reach, 22, 0, -6) : '') + parts.join(''), 0, ENLARGED);

/** A usual drawing at its usual size, or at `scale` times that. */
export const prop = (x: number, y: number, svg: Svg, scale = 1): Svg => at(x, y, svg, 0, scale / ENLARGED);

/** A matte shape; `grooves` are lines in its shade, `inside` is drawn on it. */
export const solid = (path: string, tones: Tones, grooves = '', inside: Svg = ''): Svg =>
  matte(path, tones, { ink: INK_WIDTH, depth: 0.8, inside: (grooves && line(grooves, 2.6, tones[1])) + inside });

/** A box that stands with the middle of its lower edge on x and y. */
export const box = (x: number, y: number, width: number, height: number, tones: Tones, grooves = ''): Svg =>
  solid(roundedBox(x - width / 2, y - height, width, height, Math.min(7, width / 2, height / 2)), tones, grooves);

export const ball = (x: number, y: number, radiusX: number, radiusY: number, tones: Tones, grooves = ''): Svg =>
  solid(ovalPath(x, y, radiusX, radiusY), tones, grooves);

export const rod = (path: string, width: number, [colour]: Tones): Svg => cord(path, width, colour, INK_WIDTH - 0.2);

export const flat = (path: string, colour: string): Svg => shape(path, colour, { ink: INK_WIDTH });

export const disc = (x: number, y: number, radiusX: number, radiusY: number, colour: string): Svg =>
  oval(x, y, radiusX, radiusY, colour, { ink: INK_WIDTH });

/** Round spots without a line, given as x, y and radius each. */
export function spots(colour: string, ...numbers: number[]): Svg {
  let svg = '';
  for (let i = 0; i < numbers.length; i += 3)
    svg += oval(numbers[i], numbers[i + 1], numbers[i + 2], numbers[i + 2] * 0.85, colour);
  return svg;
}

/** A round-topped opening that stands on y. */
export const arch = (x: number, y: number, width: number, height: number, colour: string = EMBER.hollow): Svg =>
  flat(`M${x - width / 2},${y}v${width / 2 - height}a${width / 2},${width / 2} 0 0 1 ${width},0V${y}Z`, colour);

export const litWindow = (x: number, y: number, radius = 11): Svg =>
  disc(x, y, radius, radius, LIGHT) + line(`M${x - radius},${y}h${2 * radius}M${x},${y - radius}v${2 * radius}`, 2.4);

/** A drawing and its mirror image. */
export const pair = (svg: Svg): Svg => svg + mirrored(svg);

/** A cushion of moss, snow or cloud. */
export const puff = (x: number, y: number, width: number, tones: Tones = MATTER.leaves): Svg =>
  prop(x, y, cushion(0, 0, width * ENLARGED, width * 0.8, tones, 9, 1));

export const gleam = (path: string): Svg => line(path, 6, '#fff', 0.75);

export const steam = (x: number, y: number): Svg =>
  `<g opacity="0.75">${spots('#fff', x, y, 8, x + 10, y - 14, 11, x - 2, y - 33, 14)}</g>`;

/** Two steps of a pedestal, 26 high. */
export const steps = (width: number, tones: Tones): Svg =>
  box(0, 4, width, 18, tones) + box(0, -12, width - 36, 16, tones);

/** A star, or with many short points a cog. */
export const starPath = (x: number, y: number, outer: number, inner: number, points = 5): string =>
  polygon(
    ...Array.from({ length: 2 * points }, (_, index) => {
      const [angle, reach] = [(Math.PI * index) / points, index % 2 ? inner : outer];
      return [Math.round(x + reach * Math.sin(angle)), Math.round(y - reach * Math.cos(angle))];
    }).flat(),
  );

export const cog = (x: number, y: number, radius: number, tones: Tones): Svg =>
  solid(starPath(x, y, radius, radius * 0.78, 11), tones, ovalPath(x, y, radius * 0.52, radius * 0.52)) +
  disc(x, y, radius * 0.2, radius * 0.2, MATTER.iron[0]);

export const clockFace = (x: number, y: number, radius: number): Svg =>
  ball(x, y, radius, radius, MATTER.gold) +
  disc(x, y, radius * 0.78, radius * 0.78, MATTER.cloth[0]) +
  [0, 90, 180, 270].map((angle) => at(x, y, line(`M0,${-radius * 0.64}v${radius * 0.1}`, 2.6), angle)).join('') +
  line(`M${x - radius * 0.2},${y - radius * 0.46}L${x},${y}l${radius * 0.34},${radius * 0.12}`, 3.6);
