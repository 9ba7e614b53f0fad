import { stripVTControlCharacters } from 'node:util';

const MOST_LINES = 60;

/** What helps to mend a failure: neither the insides of the tools nor their news, nor the same fault a thousand times. */
export function essence(output: string): string {
  const lines = stripVTControlCharacters(output)
    .split('\n')
    .filter((line) => !/^\s*(at|❯) .*(node_modules|node:)|^JSON report written|^\s*[⎯━]+(\[[\d/]+\]⎯)?$/.test(line));
  const left = lines.length - MOST_LINES;
  const text = lines
    .slice(0, MOST_LINES)
    .join('\n')
    .trim()
    .replace(/\n{3,}/g, '\n\n');
  return left > 0 ? `${text}\n… and ${left} more lines` : text;
}
