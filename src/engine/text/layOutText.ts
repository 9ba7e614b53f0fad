/** A stretch of text in one colour, or one that can be pressed. */
export interface TextRun {
  text: string;
  /** As the page writes colours; without it the text has that of its component. */
  color?: string;
  link?: TextLink;
}

/** What a pressed link calls, with what. */
export interface TextLink {
  method: string;
  parameter: string;
}

/** A run, or the part of it that stands on one line. */
export interface TextPiece extends TextRun {
  /** Distance from the start of its line. */
  x: number;
  width: number;
}

/** One line as it is shown. */
export interface TextLine {
  pieces: TextPiece[];
  width: number;
}

const SQUARE = '\\p{Script=Han}\\p{Script=Hiragana}\\p{Script=Katakana}\\u3000-\\u303f\\uff00-\\uffef';
const OPENING = '（《〈「『【〔“‘(\\[{';
const CLOSING = '，。、！？；：…—～·）》〉」』】〕”’,.!?;:)\\]}%';

/** What is never torn apart: spaces, a word, or one Chinese character; marks stay with what they belong to. */
const UNIT = new RegExp(`\\s+|[${OPENING}]*(?:[${SQUARE}]|[^\\s${SQUARE}${OPENING}]+)?[${CLOSING}]*`, 'gu');

const LONELY = new RegExp(`^\\p{Script=Han}[${CLOSING}]*$`, 'u');
const LONG = new RegExp(`^(.{6,}[^${OPENING}])(\\p{Script=Han}[${CLOSING}]*)$`, 'u');

type Measure = (text: string) => number;

/** A single Chinese character below a long line looks lost: the one before it comes along. */
function keepCompany(text: string, lines: string[]): string[] {
  const [above = '', last = ''] = lines.slice(-2);
  const long = LONELY.test(last) && LONG.exec(above);
  if (!long) return lines;
  // Between the two there may have been a space, which is no break any more.
  const start = text.lastIndexOf(long[2], text.lastIndexOf(last) - 1);
  return [...lines.slice(0, -2), long[1].trimEnd(), text.slice(start).trimEnd()];
}

/** Breaks one paragraph into lines of a width. Spaces at its start stay, those at a break go. */
function breakParagraph(text: string, width: number, measure: Measure): string[] {
  if (measure(text) <= width) return [text];
  const lines: string[] = [];
  let line = '';
  let used = 0;
  const end = () => {
    lines.push(line.trimEnd() || line);
    line = '';
    used = 0;
  };
  for (const unit of text.match(UNIT) ?? []) {
    const wide = measure(unit);
    if (used + wide <= width) {
      line += unit;
      used += wide;
      continue;
    }
    if (unit.trim() === '') {
      // Behind a full line the space stands for the break; a line that begins with it is not left empty.
      if (line.trim() !== '') end();
      continue;
    }
    if (line.trim() !== '') end();
    if (used + wide <= width) {
      line += unit;
      used += wide;
      continue;
    }
    for (const character of unit) {
      const more = measure(character);
      if (used + more > width && line !== '') end();
      line += character;
      used += more;
    }
  }
  if (line !== '') end();
  return keepCompany(text, lines);
}

/** Sets runs in lines no wider than `width`; words may go on from one run to the next. */
export function layOutText(runs: readonly TextRun[], width: number, measure: Measure): TextLine[] {
  const lines: TextLine[] = [];
  const text = runs.map((run) => run.text).join('');
  let at = 0; // how much of the text stands on the lines before
  let run = 0;
  let begin = 0; // where that run begins
  for (const paragraph of text.split('\n')) {
    const end = at + paragraph.length;
    for (const part of breakParagraph(paragraph, width, measure)) {
      at = text.indexOf(part, at); // skips the space that became a break
      const until = at + part.length;
      const pieces: TextPiece[] = [];
      for (let from = at; from < until; ) {
        while (from >= begin + runs[run].text.length) begin += runs[run++].text.length;
        const to = Math.min(until, begin + runs[run].text.length);
        const x = measure(text.slice(at, from));
        pieces.push({ ...runs[run], text: text.slice(from, to), x, width: measure(text.slice(at, to)) - x });
        from = to;
      }
      lines.push({ pieces, width: measure(part) });
      at = until;
    }
    at = end + 1;
  }
  return lines;
}
