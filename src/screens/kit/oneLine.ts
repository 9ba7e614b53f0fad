import type { Label } from '../../engine/index.ts';

/** More characters than any line holds. */
const MAX_CHARACTERS = 80;
/** Line breaks, control characters, and the marks that reverse the text after them. */
const UNPRINTABLE = /[\s\p{Cc}\u202a-\u202e\u2066-\u2069]+/gu;
/** Accents can be stacked until they cover the lines above. */
const STACKED_MARKS = /(\p{M}{3})\p{M}+/gu;

/** Writes a text of any length, such as a player's name, on one line of a label with a `maxWidth`. The rest is "…". */
export function writeOneLine(label: Label, text: string): void {
  const characters = [...text.replace(UNPRINTABLE, ' ').replace(STACKED_MARKS, '$1').trim()];
  const fits = (count: number) => {
    label.text = characters.slice(0, count).join('') + (count < characters.length ? '…' : '');
    return label.node.height < 1.5 * label.size && label.node.width <= label.maxWidth;
  };
  let tooMany = Math.min(characters.length, MAX_CHARACTERS);
  if (fits(tooMany)) return;
  let fitting = 0;
  while (tooMany - fitting > 1) {
    const middle = Math.floor((fitting + tooMany) / 2);
    if (fits(middle)) fitting = middle;
    else tooMany = middle;
  }
  fits(fitting);
}
