import { polygon, type Svg, shape } from '../draw/svg.ts';
import { JELLY, type Tones } from '../palette.ts';

export const ICE: Tones = ['#A8D8F0', '#6E9FCB', '#E6F7FF'];

/** For things that get their colour from a tint. */
export const PALE: Tones = ['#F4F0FA', '#B9B0CC', '#FFFFFF'];

/** Light has no ink: white outside, a colour inside. */
export const light = (path: string, inner: string, colour: string = JELLY.honey[0]): Svg =>
  shape(path, '#fff') + shape(inner, colour);

/** The outline of a star with one point straight up. */
export function star(points: number, outer: number, inner: number): string {
  const numbers: number[] = [];
  for (let i = 0; i < points * 2; i++) {
    const reach = i % 2 ? inner : outer;
    const angle = (i / points) * Math.PI;
    numbers.push(Math.round(Math.sin(angle) * reach * 10) / 10, Math.round(-Math.cos(angle) * reach * 10) / 10);
  }
  return polygon(...numbers);
}
