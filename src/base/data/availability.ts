import { CCD } from '../define/CCD.ts';

/** What decides which rows a build offers. */
export interface Build {
  /** Its `ChannelId`. */
  readonly channel: number;
  /** Whether the build is under review. */
  isPV(): boolean;
}

let build: Build = { channel: CCD.ChannelId.Unknown, isPV: () => false };

/** The channel configuration hands itself over at start. */
export function setBuild(next: Build): void {
  build = next;
}

/** Whether the running build has the row. */
export function isAvailable(row: { readonly channel: readonly number[]; readonly isPV?: boolean }): boolean {
  return row.channel.includes(build.channel) && (row.isPV !== false || !build.isPV());
}
