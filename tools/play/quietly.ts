import { replaceMembers } from '../../src/base/utils/replaceMembers.ts';

/** Reaches the terminal even while the game's log is muted. */
export const print = console.log;

const ignore = () => {};

/** Runs `play` with the game's log muted, and prints its errors. Resolves to whether there were none. */
export async function quietly(play: () => Promise<void>): Promise<boolean> {
  let errors = 0;
  const report = (...values: unknown[]) => {
    errors++;
    print('✗', ...values);
  };
  const restore = replaceMembers(console, { log: ignore, info: ignore, debug: ignore, warn: ignore, error: report });
  await play().catch(report).finally(restore);
  return errors === 0;
}
