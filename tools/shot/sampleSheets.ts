import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { contactSheet } from './contactSheet.ts';
import type { ShotPage } from './ShotPage.ts';

/** With more on a sheet, the smallest text cannot be read. */
const COLUMNS = 4;
const PER_SHEET = 2 * COLUMNS;

interface Picture {
  name: string;
  image: Buffer;
}

/** Pictures every sample whose file's path matches `only`. A sample that fails is reported and left out. */
async function* samplePictures(shots: ShotPage, settings: Record<string, string>): AsyncGenerator<Picture> {
  await shots.open(settings);
  const files = await shots.page.evaluate(() => window.tour.files);
  const only = new RegExp(settings.only ?? '');
  for (const name of files.flatMap(({ path, names }) => (only.test(path) ? names : []))) {
    try {
      await shots.showSample(name);
      yield { name, image: await shots.page.screenshot({ type: 'jpeg', quality: 95 }) };
    } catch (error) {
      console.error(`${name} (${settings.lang}): ${(error as Error).message}`);
      process.exitCode = 1;
    }
    if (!(await shots.page.evaluate(() => window.tour.isInTown))) await shots.open(settings);
  }
}

/** Saves numbered contact sheets of all samples in one language: "shots/all.png" becomes "shots/all-en-01.png" … */
export async function saveSampleSheets(shots: ShotPage, settings: Record<string, string>): Promise<void> {
  mkdirSync(dirname(settings.out), { recursive: true });
  let number = 0;
  const save = async (pictures: Picture[]) => {
    const file = settings.out.replace(/(\.png)?$/, `-${settings.lang}-${String(++number).padStart(2, '0')}.png`);
    const [images, names] = [pictures.map(({ image }) => image), pictures.map(({ name }) => name)];
    writeFileSync(file, await contactSheet(images, COLUMNS, names));
    console.log(file);
  };
  const waiting: Picture[] = [];
  for await (const picture of samplePictures(shots, settings)) {
    if (waiting.push(picture) === PER_SHEET) await save(waiting.splice(0));
  }
  if (waiting.length > 0) await save(waiting);
}
