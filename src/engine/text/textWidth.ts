import type { Font } from '../assets/Font.ts';
import { engine } from '../core/Engine.ts';

/** Widths are measured at this size and scaled, so that text takes the same share of any screen. */
const MEASURED_SIZE = 100;

const MOST_KNOWN = 4000;

/** Shares of the type size, for a game without a screen. */
const NARROW = /[iljtfrI1.,:;!'|()[\] ]/;
const WIDE = /[mwMW@%]|\p{Lu}/u;
const SQUARE =
  /\p{Script=Han}|\p{Script=Hiragana}|\p{Script=Katakana}|\p{Script=Hangul}|[　-〿＀-｠]|\p{Extended_Pictographic}/u;

const known = new Map<string, number>();
let pen: CanvasRenderingContext2D | null = null;

/** How the page names a typeface in a size; without one it is the device's own. */
export const cssFont = (font: Font | null, size: number): string =>
  font ? `${size}px ${font.families.join()}, sans-serif` : `700 ${size}px ui-rounded, system-ui, sans-serif`;

function estimate(text: string): number {
  let width = 0;
  for (const character of text) {
    if (SQUARE.test(character)) width += 1;
    else if (NARROW.test(character)) width += 0.3;
    else width += WIDE.test(character) ? 0.7 : 0.55;
  }
  return width;
}

/** The width of a text on one line, in units. */
export function textWidth(text: string, font: Font | null, size: number): number {
  const { canvas } = engine.platform;
  if (!canvas) return estimate(text) * size;
  const css = cssFont(font, MEASURED_SIZE);
  const key = `${css}|${text}`;
  let width = known.get(key);
  if (width === undefined) {
    pen ??= canvas.ownerDocument.createElement('canvas').getContext('2d');
    if (!pen) return estimate(text) * size;
    pen.font = css;
    width = pen.measureText(text).width / MEASURED_SIZE;
    if (known.size >= MOST_KNOWN) known.clear();
    known.set(key, width);
  }
  return width * size;
}
