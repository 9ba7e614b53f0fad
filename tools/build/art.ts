import { join } from 'node:path';
import pMap from 'p-map';
import sharp from 'sharp';
import type { Picture } from '../../content/art/draw/picture.ts';
import { type Sheet, sheets } from '../../content/art/sheets.ts';
import type { FrameEntry, PageEntry } from '../../src/engine/assets/manifest.ts';
import { jobsAtOnce } from '../processes.ts';
import { emojiNamesIn } from './art/emojiNames.ts';
import { pack, pixelsOf } from './art/pack.ts';
import { type Rendered, render } from './art/render.ts';
import type { Builder, BuildResult } from './builder.ts';
import { cached, forgetOld } from './cache.ts';

/** A drawing with every path that shows it. */
interface Drawing {
  picture: Picture;
  paths: string[];
}

/** Pictures that are drawn alike take their place on the page only once. */
function drawingsOf({ pictures }: Sheet): Drawing[] {
  const drawings = new Map<string, Drawing>();
  for (const [path, picture] of Object.entries(pictures)) {
    const key = JSON.stringify(picture);
    const known = drawings.get(key);
    if (known) known.paths.push(path);
    else drawings.set(key, { picture, paths: [path] });
  }
  return [...drawings.values()];
}

const rounded = <T extends readonly number[]>(numbers: T) =>
  numbers.map((value) => Math.round(value * 1000) / 1000) as unknown as T;

function entryOf(
  page: string,
  rect: FrameEntry['rect'],
  { size, offset, anchor }: Rendered,
  picture: Picture,
): FrameEntry {
  const entry: FrameEntry = { type: 'frame', page, rect, size: rounded(size) };
  if (offset[0] || offset[1]) entry.offset = rounded(offset);
  if (picture.border) entry.border = [...picture.border];
  if (anchor[0] !== 0.5 || anchor[1] !== 0.5) entry.anchor = rounded(anchor);
  return entry;
}

/** Draws the pictures of one sheet and writes its pages. */
export async function buildSheet(out: string, name: string, sheet: Sheet): Promise<BuildResult> {
  const pages: Record<string, PageEntry> = {};
  const frames: Record<string, FrameEntry> = {};
  const drawn = await Promise.all(
    drawingsOf(sheet).map(async ({ picture, paths }) => ({
      ...(await render(paths[0], picture, sheet.scale)),
      picture,
      paths,
    })),
  );
  await Promise.all(
    pack(drawn).map(async (page, index) => {
      const { width, height, places } = page;
      const file = `${name}${index || ''}.webp`;
      pages[file] = { width, height, scale: sheet.scale };
      for (const { picture, x, y } of places) {
        const entry = entryOf(file, [x, y, picture.width, picture.height], picture, picture.picture);
        for (const path of picture.paths) frames[path] = entry;
      }
      await sharp(pixelsOf(page), { raw: { width, height, channels: 4 } })
        // Only the pixels of edges change, by too little to see; the file is two fifths smaller.
        .webp({ nearLossless: true, quality: 20 })
        .toFile(join(out, file));
    }),
  );
  return { pages, bundles: { [sheet.bundle]: frames } };
}

const TABLES = 'content/tables';
const allSheets = () => sheets(emojiNamesIn(TABLES));

/** The path of every picture that the game can show. */
export const drawnPictures = (): ReadonlySet<string> =>
  new Set(Object.values(allSheets()).flatMap(({ pictures }) => Object.keys(pictures)));

/** Draws everything below content/art and packs it into pages. */
const art: Builder = {
  async build(out) {
    // Many pictures are drawn at once, so each needs only one thread.
    sharp.concurrency(1);
    const drawn = Object.entries(allSheets());
    // All sheets at once would take more than two gigabytes.
    const results = await pMap(
      drawn,
      ([name, sheet]) => cached('art', [name, sheet], out, (folder) => buildSheet(folder, name, sheet)),
      { concurrency: jobsAtOnce(4) },
    );
    forgetOld('art');
    const all: BuildResult = { pages: {}, bundles: {} };
    for (const { pages, bundles } of results) {
      Object.assign(all.pages ?? {}, pages);
      for (const [bundle, frames] of Object.entries(bundles)) {
        all.bundles[bundle] ??= {};
        for (const [path, frame] of Object.entries(frames)) {
          if (all.bundles[bundle][path]) throw new Error(`"${bundle}/${path}" is drawn on two sheets`);
          all.bundles[bundle][path] = frame;
        }
      }
    }
    return all;
  },
};
export default art;
