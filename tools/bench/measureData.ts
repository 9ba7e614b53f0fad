import type { Figure } from './Figure.ts';
import { measureLoad, measureSave } from './record.ts';
import { measureTables } from './tables.ts';
import { measureUploads } from './uploads.ts';

export const measureData = async (): Promise<Figure[]> => [
  { name: 'Design tables from 2.5 MB', value: await measureTables(), unit: 'ms', atMost: 60 },
  { name: 'Save late in the game', value: await measureSave(), unit: 'ms', atMost: 2 },
  { name: 'Load of a late record of an old game', value: await measureLoad(), unit: 'ms', atMost: 20 },
  { name: '200 uploads at once, 99th percentile', value: await measureUploads(), unit: 'ms', atMost: 250 },
];
