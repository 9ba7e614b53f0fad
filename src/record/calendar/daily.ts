/** Starts a new day in the record when one has begun. Not built yet. */
export function refreshRecordDaily(): void {}
