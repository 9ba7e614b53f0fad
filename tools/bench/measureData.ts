import type { Figure } from './Figure.ts';
import { measureLoad, measureSave } from './record.ts';
import { measureTables } from './tables.ts';
import { measureUploads } from './uploads.ts';

interface Times {
  real: number;
  bare: number;
}

/** How long something takes depends on the machine, so the limit is on what the game adds to the bare work. */
const compared = (name: string, { real, bare }: Times, work: string, atMost: number): Figure[] => [
  { name, value: real, unit: 'ms' },
  { name: `  against ${work}`, value: real / bare, unit: '×', atMost },
];

export const measureData = async (): Promise<Figure[]> => [
  ...compared('Design tables from 2.5 MB', measureTables(), 'parsing their text', 6),
  ...compared('Save late in the game', await measureSave(), 'writing its text', 6),
  ...compared('Load of a late record of an old game', await measureLoad(), 'parsing its text', 80),
  ...compared('200 uploads at once, 99th percentile', await measureUploads(), 'a server that only reads them', 10),
];
