import { Battle } from './battle.ts';
import { createBodies } from './bodies.ts';
import { quantile } from './quantile.ts';
import { measureLoad, measureSave } from './record.ts';
import { measureTables } from './tables.ts';
import { measureUploads } from './uploads.ts';

/** A number that tells how fast the game is. */
export interface Figure {
  name: string;
  unit: string;
  /** What it has to stay under. */
  limit?: number;
  measure(): number | Promise<number>;
}

/** Milliseconds of the bodies alone in one step of the battle. */
function measureBodies(scale: number): number {
  const step = createBodies(new Battle(scale));
  const times: number[] = [];
  for (let i = 0; i < 3600; i++) {
    const start = performance.now();
    step();
    times.push(performance.now() - start);
  }
  return quantile(times.slice(600), 0.5);
}

/** What is measured without a browser. */
export const figures: Figure[] = [
  { name: 'Bodies of the battle', unit: 'ms', measure: () => measureBodies(1) },
  { name: 'Bodies of the battle x3', unit: 'ms', measure: () => measureBodies(3) },
  { name: 'Design tables from 2.5 MB', unit: 'ms', limit: 60, measure: measureTables },
  { name: 'Save late in the game', unit: 'ms', limit: 2, measure: measureSave },
  { name: 'Load of a late record of an old game', unit: 'ms', limit: 20, measure: measureLoad },
  { name: '200 uploads at once, 99th percentile', unit: 'ms', limit: 250, measure: measureUploads },
];
