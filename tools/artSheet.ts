// node tools/run.mjs tools/artSheet.ts [SHEET] [PART OF A PATH]
// Writes contact sheets of the pictures to shots/art, on dark and light ground, in full and in half size. The sheet
// "figures" shows all characters put together from their parts.
import { mkdirSync } from 'node:fs';
import sharp from 'sharp';
import { type Pictures, part } from '../content/art/draw/picture.ts';
import { at } from '../content/art/draw/svg.ts';
import { FOES, type FoeName, foeRig } from '../content/art/foeRigs.ts';
import { GLOOBS, type GloobName, gloobRig, type Rig } from '../content/art/rigs.ts';
import { sheets } from '../content/art/sheets.ts';
import { type Rendered, render, svgFile } from './build/art/render.ts';

const WIDTH = 1800;
const OUT = 'shots/art';

interface Cell {
  name: string;
  picture: Rendered;
}

/**
 * The ampersand has to go first: "a<b" becomes "a&lt;b", but in the other order the new ampersand
 * would be escaped again.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/**
 * Packs raw pixels of four bytes each into a PNG inside the SVG text, so that the sheet needs no
 * other files.
 */
async function asImage({ pixels, width, height }: Rendered): Promise<string> {
  const png = await sharp(pixels, { raw: { width, height, channels: 4 } })
    .png()
    .toBuffer();
  return `<image width="${width}" height="${height}" href="data:image/png;base64,${png.toString('base64')}"/>`;
}

/** Lays the pictures out in rows, each with a small copy beside it. */
async function layOut(cells: Cell[]): Promise<{ svg: string; height: number }> {
  let svg = '';
  let [x, y, rowHeight] = [0, 0, 0];
  for (const { name, picture } of cells) {
    const { width, height } = picture;
    const image = await asImage(picture);
    // Margins of 8 before, between and after the picture and its half-size copy make 24: a width
    // of 100 needs 174. A long name can need more, at an estimated 6.2 per letter.
    const cellWidth = Math.max(width * 1.5 + 24, name.length * 6.2 + 14);
    // The right side is read before anything is assigned, so y grows by the height of the row just
    // finished.
    if (x + cellWidth > WIDTH) [x, y, rowHeight] = [0, y + rowHeight, 0];
    svg +=
      at(x + 8, y + 8, image) +
      at(x + 16 + width, y + 8 + height / 2, image, 0, 0.5) +
      `<text x="${x + 8}" y="${y + height + 24}" font-family="sans-serif" font-size="11" fill="#888">${escaped(name)}</text>`;
    x += cellWidth;
    // The tallest cell sets the row; 34 covers the margin above and the name below.
    rowHeight = Math.max(rowHeight, height + 34);
  }
  return { svg, height: y + rowHeight + 8 };
}

/** All characters at rest, by their names. */
function figures(pictures: Pictures): Pictures {
  // SVG counts y downwards, so heights and angles of the rig change sign. Later parts are painted
  // over earlier ones.
  const figure = (rig: Rig) =>
    part(rig.map(({ frame, x, y, angle, scale }) => at(x, -y, pictures[frame].svg, -angle, scale)).join(''));
  const gloobs = Object.keys(GLOOBS).map((name) => [name, figure(gloobRig(name as GloobName))]);
  const foes = Object.keys(FOES).map((name) => [name, figure(foeRig(name as FoeName))]);
  return Object.fromEntries([...gloobs, ...foes]);
}

const [only, filter = ''] = process.argv.slice(2);
mkdirSync(OUT, { recursive: true });
const drawn = Object.entries(sheets()).map(([name, { pictures }]): [string, Pictures] => [name, pictures]);
// Figures take their parts from all sheets, so they are put together before the choice of one
// sheet applies.
drawn.push(['figures', figures(Object.assign({}, ...drawn.map(([, pictures]) => pictures)))]);
// Checked after the figures have joined the list, so that their name is accepted too.
if (only && !drawn.some(([name]) => name === only)) {
  throw new Error(`There is no group "${only}", but ${drawn.map(([name]) => name).join(', ')}`);
}
for (const [name, pictures] of drawn) {
  if (only && only !== name) continue;
  const chosen = Object.entries(pictures).filter(([path]) => path.includes(filter));
  if (chosen.length === 0) continue;
  // Names keep the last folder and the file: "a/b/c" becomes "b/c", and shorter paths stay whole.
  // The order of the pictures survives the parallel rendering.
  const cells = await Promise.all(
    chosen.map(async ([path, picture]) => ({
      name: path.slice(path.lastIndexOf('/', path.lastIndexOf('/') - 1) + 1),
      picture: await render(path, picture, 1),
    })),
  );
  const { svg, height } = await layOut(cells);
  for (const [ground, colour] of [
    ['dark', '#3A2A5C'],
    ['light', '#95D561'],
  ]) {
    const file = `${OUT}/${name}-${ground}.png`;
    // The ground is drawn first, or it would cover the pictures.
    await sharp(svgFile(`<rect width="${WIDTH}" height="${height}" fill="${colour}"/>${svg}`, [0, 0, WIDTH, height], 1))
      .png()
      .toFile(file);
    console.log(file);
  }
}
