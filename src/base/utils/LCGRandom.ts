import { engine } from '../../engine/index.ts';
import { pickByWeight } from './tools/weights.ts';

/** A seeded linear congruential generator. Store `seed` to continue its sequence later. */
export class LCGRandom {
  readonly a: number;
  readonly c: number;
  readonly m: number;
  private current: number;

  constructor(a = 9301, c = 49297, m = 233280, seed = engine.platform.random() * m) {
    this.a = Math.floor(a);
    this.c = Math.floor(c);
    this.m = Math.floor(m);
    this.current = Math.floor(seed);
  }

  get seed(): number {
    return this.current;
  }

  set seed(value: number) {
    this.current = Math.floor(value);
  }

  /** Picks a random seed and returns it. */
  randomSeed(): number {
    this.seed = engine.platform.random() * this.m;
    return this.seed;
  }

  /** A number from 0 up to, but not including, 1. */
  getRandom(): number {
    // The seed may be a time in milliseconds: reduced first, the product stays exact.
    this.current = (this.a * (this.current % this.m) + this.c) % this.m;
    return this.current / this.m;
  }

  /** A whole number from `min` to `max`, both included. */
  getRandomInt(min: number, max = 0): number {
    return Math.floor(this.getRandom() * (max - min + 1)) + min;
  }

  /** A whole number from `min` up to, but not including, `max`. */
  getRandomInteger(min: number, max = 0): number {
    return Math.floor(this.getRandom() * (max - min)) + min;
  }

  /** Draws from 0 to 100, so that even 0 percent succeed once in 101 times; stored seeds rely on it. */
  canHappen(percent: number): boolean {
    return this.getRandomInt(0, 100) <= percent;
  }

  /** An index, each as likely as its whole weight says; 0 when all weights are 0. */
  randomByWeight(weights: readonly number[]): number {
    return pickByWeight(weights, (total) => this.getRandomInt(0, total - 1));
  }
}
