import type { TestPlatform } from '../../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { Calendar } from './Calendar.ts';
import { type Count, createClaims, createOffers, createTotals, type Offer } from './counts.ts';
import { findFaults } from './faults.ts';

/** Somebody who plays by chance and keeps a book of what was had, to compare with the record. */
export class Player {
  /** What was given too often. */
  private readonly complaints: string[] = [];
  private calendar: Calendar;
  private readonly offers = Object.entries(createOffers());
  private readonly claims = Object.entries(createClaims());
  private readonly counts: Record<string, Count> = {
    ...Object.fromEntries([...this.offers, ...this.claims]),
    ...createTotals(() => GRecord.getSignInNumYM(...this.calendar.month)),
  };
  private readonly book = new Map<string, number>();
  private readonly platform: TestPlatform;

  constructor(platform: TestPlatform) {
    this.platform = platform;
    this.calendar = new Calendar(platform.time);
    this.note('loginDays');
  }

  get now(): number {
    return this.platform.time;
  }

  wait(minutes: number): void {
    this.platform.time += 60_000 * minutes;
  }

  // --- chance

  /** A whole number from 0 to the highest. */
  upTo(highest: number): number {
    return Math.floor(this.platform.random() * (highest + 1));
  }

  pick<T>(list: readonly T[]): T {
    return list[this.upTo(list.length - 1)];
  }

  happens(percent: number): boolean {
    return this.upTo(99) < percent;
  }

  // --- the book

  /** Time has passed. */
  lookAtClock(): void {
    const { calendar } = this;
    this.calendar = new Calendar(this.platform.time, calendar);
    if (this.calendar.begins.day !== calendar.begins.day) this.note('loginDays');
  }

  private keyOf(name: string, id: number): string {
    return `${name} ${id} ${this.calendar.begins[this.counts[name][0]]}`;
  }

  /** How often something was had in its period. */
  had(name: string, id = 0): number {
    return this.book.get(this.keyOf(name, id)) ?? 0;
  }

  note(name: string, id = 0, times = 1): void {
    this.book.set(this.keyOf(name, id), this.had(name, id) + times);
  }

  /** What is wrong with the record: it must hold what is in the book. */
  findFaults(): string[] {
    const faults = [...this.complaints, ...findFaults()];
    const inRow = GRecord.getContinuousLoginDay();
    if (inRow !== this.calendar.daysInRow) faults.push(`${inRow} days in a row, not ${this.calendar.daysInRow}`);
    for (const [name, [, ids, read]] of Object.entries(this.counts)) {
      for (const id of ids) {
        const [counted, had] = [Number(read(id)), this.had(name, id)];
        if (counted !== had) faults.push(`${name} ${id}: the record counts ${counted}, not ${had}`);
      }
    }
    return faults;
  }

  /** Takes something that is sold or given so often. */
  takeOffer(): void {
    const [name, [, ids, , take, most = 1]] = this.pick(this.offers);
    const id = this.pick(ids);
    if (this.had(name, id) >= most) return;
    take(id);
    this.note(name, id);
  }

  /** Claims something, also what was claimed already. */
  claim(): void {
    const [name, [, ids, , take, most = 1]]: [string, Offer] = this.pick(this.claims);
    const id = this.pick(ids);
    if (take(id) !== true) return;
    if (this.had(name, id) >= most) this.complaints.push(`${name} ${id}: once too often`);
    this.note(name, id);
  }
}
