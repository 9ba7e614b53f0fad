import type { Figure } from './Figure.ts';
import { measureLoad, measureSave } from './record.ts';
import { measureTables } from './tables.ts';
import { measureUploads } from './uploads.ts';

/** How long uploads take depends on the machine, so the limit is on what the server adds to reading them. */
async function measureServer(): Promise<Figure[]> {
  const { real, bare } = await measureUploads();
  return [
    { name: '200 uploads at once, 99th percentile', value: real, unit: 'ms' },
    { name: '  against a server that only reads them', value: real / bare, unit: '×', atMost: 10 },
  ];
}

export const measureData = async (): Promise<Figure[]> => [
  { name: 'Design tables from 2.5 MB', value: await measureTables(), unit: 'ms', atMost: 60 },
  { name: 'Save late in the game', value: await measureSave(), unit: 'ms', atMost: 2 },
  { name: 'Load of a late record of an old game', value: await measureLoad(), unit: 'ms', atMost: 20 },
  ...(await measureServer()),
];
