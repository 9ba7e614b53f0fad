import { readFileSync } from 'node:fs';
import { isEmoji } from '../../../content/art/icons/emoji.ts';
import { filesBelow } from '../../files.ts';

/** The icons that files of a folder take from the emoji set: every text in them that is one of its names. */
export function emojiNamesIn(folder: string): string[] {
  const names = new Set<string>();
  for (const file of filesBelow(folder)) {
    for (const [, text] of readFileSync(file, 'utf8').matchAll(/'([a-z][a-z0-9-]*)'/g)) {
      if (isEmoji(text)) names.add(text);
    }
  }
  return [...names].sort();
}
