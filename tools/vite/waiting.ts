import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const PLACE = '<!-- waiting.html -->';

/** Puts the hopping gloob and its bar into the pages that show them while the player waits. */
export const waiting = (): Plugin => ({
  name: 'waiting',
  transformIndexHtml: {
    order: 'pre',
    handler: (html) => html.replace(PLACE, () => readFileSync('src/shell/waiting.html', 'utf8').trim()),
  },
});
