// Tagged console output of the game's rules and services. It never stops the program.

/** Log levels. */
export const PType = { Log: 0, Warn: 1, Error: 2 } as const;

export function log(...values: unknown[]): void {
  console.log('[VESK_LOG] : ', ...values);
}

export function warn(...values: unknown[]): void {
  console.warn('[VESK_WARN] : ', ...values);
}

export function error(...values: unknown[]): void {
  console.error('[VESK_ERROR] : ', ...values);
}

/** Writes the values as an error when the condition is false. */
export function assert(condition: unknown, ...values: unknown[]): void {
  if (!condition) error(...values);
}
