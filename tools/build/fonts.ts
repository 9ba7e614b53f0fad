import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import subsetFont from 'subset-font';
import { filesBelow } from '../files.ts';
import type { Builder, BuildResult } from './builder.ts';
import { cached, forgetOld } from './cache.ts';
import { mergeFonts } from './fonts/merge.ts';
import { SOURCES } from './inputs.ts';

const { resolve } = createRequire(import.meta.url);

/** A style sheet of a font package lists its files with the characters that each holds, the commonest last. */
const SLICE = /url\(\.\/files\/([^)]+\.woff2)\)[^}]*?unicode-range:\s*([^;]+);/g;
/** So many of the last files hold what people write most; players and servers write what no text of ours has. */
const COMMON_SLICES = 5;

interface Slice {
  file: string;
  characters: Set<string>;
}

function slicesOf(name: string, weight: number): Slice[] {
  const sheet = resolve(`@fontsource/${name}/${weight}.css`);
  return [...readFileSync(sheet, 'utf8').matchAll(SLICE)].map(([, file, ranges]) => {
    const characters = new Set<string>();
    for (const range of ranges.split(',')) {
      const [first, last = first] = range
        .trim()
        .slice(2)
        .split('-')
        .map((code) => Number.parseInt(code, 16));
      for (let code = first; code <= last; code++) characters.add(String.fromCodePoint(code));
    }
    return { file: join(dirname(sheet), 'files', file), characters };
  });
}

const isHan = (slice: Slice) => [...slice.characters].some((character) => /\p{Script=Han}/u.test(character));

/** The last slices with Chinese characters; those behind them are for other scripts. */
const commonIn = (slices: Slice[]): string[] =>
  slices
    .filter(isHan)
    .slice(-COMMON_SLICES)
    .flatMap(({ characters }) => [...characters]);

/** Takes characters out of a font, as a plain file without hints. */
async function cutOut(slices: Slice[], wanted: ReadonlySet<string>): Promise<Buffer[]> {
  const cut = slices.map(async ({ file, characters }) => {
    const text = [...characters].filter((character) => wanted.has(character)).join('');
    if (!text) return [];
    return [await subsetFont(readFileSync(file), text, { targetFormat: 'sfnt', noHinting: true })];
  });
  return (await Promise.all(cut)).flat();
}

const latinOf = (name: string, weight: number) =>
  resolve(`@fontsource/${name}/files/${name}-latin-${weight}-normal.woff2`);

/** Letters and digits; Chinese has punctuation of its own. */
const LATIN = new Set(
  Array.from({ length: 0x24f - 0x20 }, (_, i) => String.fromCodePoint(0x20 + i)).filter(
    (character) => character !== '·',
  ),
);

const pack = (font: Buffer): Promise<Buffer> => subsetFont(font, '', { keepAllGlyphs: true, targetFormat: 'woff2' });

/** Chinese of both kinds, with the letters and digits of the English font. */
async function buildChinese(latin: string, weight: number, texts: string): Promise<Buffer> {
  const [round, plain] = [slicesOf('chiron-goround-tc', weight), slicesOf('noto-sans-sc', weight)];
  const wanted = new Set(
    [...texts, ...commonIn(round), ...commonIn(plain)].filter((character) => !LATIN.has(character)),
  );
  const letters = await subsetFont(readFileSync(latin), [...LATIN].join(''), { targetFormat: 'sfnt', noHinting: true });
  const inRound = await cutOut(round, wanted);
  for (const { characters } of round) for (const character of characters) wanted.delete(character);
  const rare = await cutOut(plain, wanted);
  return pack(mergeFonts([letters, ...rare, ...inRound]));
}

/** Marks that stand low at the left in the mainland and in the middle in Taiwan. */
const MARKS = new Set('，。、；：！？');

/**
 * The fonts of each language, with these characters and the common ones. The first screens have the small English ones;
 * Chinese there is set in the device's own font until the game's has come.
 */
async function buildFonts(out: string, texts: string): Promise<BuildResult> {
  const result: BuildResult = { bundles: { load: {}, game: {} } };
  const add = (bundle: 'load' | 'game', name: string, font: Buffer, rest?: string) => {
    writeFileSync(join(out, `${name}.woff2`), font);
    result.bundles[bundle][`font/${name}`] = { type: 'font', file: `${name}.woff2`, rest };
  };
  const [title, text] = [latinOf('fredoka', 700), latinOf('nunito', 800)];
  add('load', 'title', readFileSync(title));
  add('load', 'text', readFileSync(text));
  const [chineseTitle, chineseText] = await Promise.all([
    buildChinese(title, 900, texts),
    buildChinese(text, 800, texts),
  ]);
  add('game', 'chinese_title', chineseTitle);
  add('game', 'chinese_text', chineseText);
  for (const [name, weight] of [
    ['title', 900],
    ['text', 800],
  ] as const) {
    const marks = mergeFonts(await cutOut(slicesOf('noto-sans-sc', weight), MARKS));
    add('game', `simplified_${name}`, await pack(marks), `font/chinese_${name}`);
  }
  return result;
}

const fonts: Builder = {
  async build(out) {
    const texts = SOURCES.fonts.flatMap(filesBelow).map((file) => readFileSync(file, 'utf8'));
    const characters = [...new Set(texts.join(''))].sort().join('');
    // A new text seldom needs a new character.
    const result = await cached('fonts', characters, out, (folder) => buildFonts(folder, characters));
    forgetOld('fonts');
    return result;
  },
};
export default fonts;
