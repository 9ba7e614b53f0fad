import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import { expect, it } from 'vitest';
import { mergeFonts } from './fonts/merge.ts';
import { readTables } from './fonts/sfnt.ts';

const { resolve } = createRequire(import.meta.url);
const cut = (file: string, text: string) =>
  subsetFont(readFileSync(resolve(`@fontsource/${file}-normal.woff2`)), text, {
    targetFormat: 'sfnt',
    noHinting: true,
  });

/** The outline of the only character that is left of a font. */
const outlineOf = async (font: Buffer, character: string) => {
  const glyphs = readTables(await subsetFont(font, character, { targetFormat: 'sfnt' })).get('glyf');
  return glyphs?.toString('hex');
};

it('puts characters of several fonts into one, each from the first that has it', async () => {
  const chinese = await cut('chiron-goround-tc/files/chiron-goround-tc-123-900', 'a的');
  // The accented letter is put together from two glyphs.
  const latin = await cut('fredoka/files/fredoka-latin-700', 'aé');
  const merged = mergeFonts([chinese, latin]);
  for (const [source, character] of [
    [chinese, 'a'],
    [chinese, '的'],
    [latin, 'é'],
  ] as const) {
    expect(await outlineOf(merged, character), character).toBe(await outlineOf(mergeFonts([source]), character));
  }
  expect(await outlineOf(merged, 'a')).toBe(await outlineOf(chinese, 'a'));
});
