import type { TextLink, TextRun } from './layOutText.ts';

/**
 * `<color=#5cd6f2>…</c>` colours, `<link=onClickTerms>…</c>` and `<link=onClicked:buff_ice>…</c>` can be pressed,
 * `<br>` begins a new line. Every closing tag ends what was opened last.
 */
const TAG = /<color=(#[\da-f]{3,8}|[a-z]+)>|<link=(\w+)(?::([^<>]*))?>|<br ?\/?>|<\/(?:c|color|link)>/gi;

/** Reads marked-up text. Whatever is no tag of ours, such as a name with pointed brackets, stays as it is. */
export function readMarkup(text: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { color?: string; link?: TextLink }[] = [{}];
  let at = 0;
  const add = (part: string) => {
    if (part) runs.push({ text: part, ...open[open.length - 1] });
  };
  for (const match of text.matchAll(TAG)) {
    add(text.slice(at, match.index));
    at = match.index + match[0].length;
    const [tag, color, method, parameter = ''] = match;
    const outer = open[open.length - 1];
    if (color) open.push({ ...outer, color });
    else if (method) open.push({ ...outer, link: { method, parameter } });
    else if (!tag.startsWith('</')) add('\n');
    else if (open.length > 1) open.pop();
  }
  add(text.slice(at));
  return runs;
}

/** The text without our tags. What players write, such as their names, goes through it before it joins a marked-up text. */
export function withoutMarkup(text: string): string {
  const plain = text.replace(TAG, '');
  // What stood around a tag may make a new one.
  return plain === text ? text : withoutMarkup(plain);
}
