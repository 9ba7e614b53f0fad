import { stripVTControlCharacters } from 'node:util';

const MOST_LINES = 60;
/** Stack frames of tools, their notices, what the game logs, ruled lines, and the line with a dot for each test. */
const NOISE =
  /^\s*(at|❯) .*(node_modules|node:)|^JSON report written|^ *RUN +v|^\[VESK_(LOG|WARN)|^[·x*-]*std(out|err) \||^\s*[⎯━]+(\[[\d/]+\]⎯)?$|^[·x*-]+$/;

/** What helps to fix a failure, and not the same fault a thousand times. */
export function essence(output: string): string {
  const lines = stripVTControlCharacters(output)
    .split('\n')
    .filter((line) => !NOISE.test(line));
  const left = lines.length - MOST_LINES;
  const text = lines
    .slice(0, MOST_LINES)
    .join('\n')
    .trim()
    .replace(/\n{3,}/g, '\n\n');
  return left > 0 ? `${text}\n… and ${left} more lines` : text;
}
