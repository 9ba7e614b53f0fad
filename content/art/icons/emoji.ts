import { createRequire } from 'node:module';
import { at, type Svg } from '../draw/svg.ts';
import { INK } from '../palette.ts';

const { icons } = createRequire(import.meta.url)('@iconify-json/fluent-emoji-flat/icons.json') as {
  icons: Record<string, { body: string }>;
};
const COLOURS = / (fill|fill-opacity|opacity|stroke|stroke-width)="[^"]*"/g;
/** From the 32 units of the set to the size of our own drawings. */
const SCALE = 2.75;

/** A picture of the flat Fluent emoji set, centred on the origin: first swollen in ink, then itself. */
export function emoji(name: string): Svg {
  const icon = icons[name];
  if (!icon) throw new Error(`The icon set has no "${name}"`);
  const silhouette = icon.body.replace(COLOURS, '');
  return at(
    -16 * SCALE,
    -16 * SCALE,
    `<g fill="${INK}" stroke="${INK}" stroke-width="3" stroke-linejoin="round">${silhouette}</g>${icon.body}`,
    0,
    SCALE,
  );
}

/** Whether the set has a picture of this name. */
export const isEmoji = (name: string): boolean => name in icons;
