import { INK } from '../palette.ts';

/** A piece of SVG markup. Drawings are plain texts that are joined with `+`; later ones lie on top. */
export type Svg = string;

interface Look {
  /** Width of the ink line around the shape. */
  ink?: number;
  opacity?: number;
  /** An SVG transform. */
  move?: string;
}

const look = ({ ink, opacity, move }: Look) =>
  (ink ? ` stroke="${INK}" stroke-width="${ink}" stroke-linejoin="round" stroke-linecap="round"` : '') +
  (opacity === undefined ? '' : ` opacity="${opacity}"`) +
  (move ? ` transform="${move}"` : '');

export const shape = (path: string, colour: string, options: Look = {}): Svg =>
  `<path d="${path}" fill="${colour}"${look(options)}/>`;

export const line = (path: string, width = 3, colour: string = INK, opacity?: number): Svg =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity === undefined ? '' : ` opacity="${opacity}"`}/>`;

/** A line of dashes, each followed by a gap. */
export const dashes = (path: string, width: number, colour: string, dash: number, gap: number): Svg =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-dasharray="${dash} ${gap}" stroke-linecap="${dash <= 1 ? 'round' : 'butt'}"/>`;

export const oval = (x: number, y: number, radiusX: number, radiusY: number, colour: string, options: Look = {}): Svg =>
  `<ellipse cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}" fill="${colour}"${look(options)}/>`;

export const group = (svg: Svg, transform: string): Svg => `<g transform="${transform}">${svg}</g>`;

/** Puts a drawing somewhere, turned clockwise by `angle` degrees and scaled. */
export const at = (x: number, y: number, svg: Svg, angle = 0, scale: number | readonly [number, number] = 1): Svg =>
  group(
    svg,
    `translate(${x},${y})${angle ? ` rotate(${angle})` : ''}${scale === 1 ? '' : ` scale(${typeof scale === 'number' ? scale : scale.join()})`}`,
  );

export const mirrored = (svg: Svg): Svg => group(svg, 'scale(-1,1)');

/** Draws something so many times. */
export const repeated = (count: number, draw: (index: number) => Svg): Svg =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Draws something so many times, turned evenly around the origin. */
export const around = (count: number, draw: (index: number) => Svg): Svg =>
  repeated(count, (index) => at(0, 0, draw(index), (360 * index) / count));

/** The outline of a box with round corners. */
export const roundedBox = (x: number, y: number, width: number, height: number, radius: number): string => {
  const arc = `A${radius},${radius} 0 0 1 `;
  const [right, bottom] = [x + width, y + height];
  return `M${x + radius},${y}H${right - radius}${arc}${right},${y + radius}V${bottom - radius}${arc}${right - radius},${bottom}H${x + radius}${arc}${x},${bottom - radius}V${y + radius}${arc}${x + radius},${y}Z`;
};

/** The outline of an oval, for what takes paths only. */
export const ovalPath = (x: number, y: number, radiusX: number, radiusY: number): string =>
  `M${x - radiusX},${y}a${radiusX},${radiusY} 0 1 0 ${2 * radiusX},0a${radiusX},${radiusY} 0 1 0 ${-2 * radiusX},0Z`;

/** A closed outline of straight lines through points given as x, y, x, y, … */
export const polygon = (...numbers: number[]): string => {
  const points: string[] = [];
  for (let i = 0; i < numbers.length; i += 2) points.push(`${numbers[i]},${numbers[i + 1]}`);
  return `M${points.join('L')}Z`;
};

/** A number that stays the same for the same text. */
function hash(text: string): string {
  let value = 5381;
  for (let i = 0; i < text.length; i++) value = ((value * 33) ^ text.charCodeAt(i)) >>> 0;
  return value.toString(36);
}

/** Shows a drawing only inside an outline. Clips are named after their outline, so equal ones may share a name. */
export function clipped(path: string, svg: Svg): Svg {
  const id = `c${hash(path)}`;
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${svg}</g>`;
}

/** Numbers between 0 and 1 that look random and are the same in every build. */
export function scatter(...seeds: number[]): number {
  let value = 0x9e3779b9;
  for (const seed of seeds) value = Math.imul(value ^ (seed * 374761393 + 668265263), 1274126177) ^ (value >>> 13);
  return ((value ^ (value >>> 16)) >>> 0) / 4294967296;
}
