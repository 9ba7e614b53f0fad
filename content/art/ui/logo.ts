/*
 * Sets six letters side by side along a running `x`, tilts each around its own middle, and then
 * scales and shifts the finished row so that it lies centred on the origin.
 */
import { jelly } from '../draw/materials.ts';
import { at, line, oval, type Svg } from '../draw/svg.ts';
import { INK, JELLY, MATTER, type Tones } from '../palette.ts';
import { GLYPHS } from './glyphs.ts';

const { coral, honey, leaf, sky, violet, teal } = JELLY;

/** The eyes that look out of the two round letters. */
const pupil = (x: number): Svg =>
  oval(x, 0, 11, 14, '#fff', { ink: 2.6 }) + oval(x + 2, 1.5, 6.4, 9, INK) + oval(x, -3, 2.8, 3.4, '#fff');

/** The name of the game in jelly, 400 wide, around its middle. */
export function logo(): Svg {
  const letters: [string, Tones, number][] = [
    ['G', coral, -4],
    ['l', honey, 3],
    ['o', leaf, -2],
    ['o', sky, 3],
    ['b', violet, -3],
    ['s', teal, 4],
  ];
  let x = 0;
  // The layers are joined after the loop, so the wide rim of a later letter can't cover the front
  // of its neighbour.
  let rim = '';
  let behind = '';
  let front = '';
  for (const [letter, tones, angle] of letters) {
    const { advance, path } = GLYPHS[letter];
    const middle = x + advance / 2;
    const placed = (svg: Svg) => at(middle, 0, at(-advance / 2, 0, svg), angle);
    rim += placed(line(path, 25, MATTER.cloth[0]));
    behind += placed(line(path, 17));
    front += placed(
      jelly(path, tones, { depth: 0.5, ink: 0 }) + (letter === 'o' ? at(advance / 2, -25, pupil(0)) : ''),
    );
    x += advance + 3;
  }
  // `x` also holds the gap of 3 after the last letter. A row of 500 would give a scale of 0.8 and
  // move the letters down by 24.
  const scale = 400 / x;
  return at(-200, 30 * scale, rim + behind + front, 0, scale);
}
