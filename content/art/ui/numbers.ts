import type { Pictures } from '../draw/picture.ts';
import { group, line, shape } from '../draw/svg.ts';
import { NUMBER_MARGIN, NUMBER_NAMES, NUMBER_SIZE, numberFrame } from '../names.ts';
import { GLYPHS } from './glyphs.ts';

const SCALE = NUMBER_SIZE / 100;
const OUTLINE = 7;
/** Above and below the line that characters stand on. */
const ASCENT = 40;
const DESCENT = 12;

/** Characters for damage, counters and timers. All are equally high, so that they line up by their middles. */
export const numberPictures = (): Pictures =>
  Object.fromEntries(
    Object.keys(NUMBER_NAMES).map((character) => {
      const { advance, path } = GLYPHS[character];
      const width = Math.round((advance * SCALE) / 2) * 2 + 2 * NUMBER_MARGIN;
      const svg = group(line(path, (2 * OUTLINE) / SCALE / 2) + shape(path, '#fff'), `scale(${SCALE})`);
      return [
        numberFrame(character),
        { svg, box: [-NUMBER_MARGIN, -ASCENT, width, ASCENT + DESCENT], anchor: 'middle' },
      ];
    }),
  );
