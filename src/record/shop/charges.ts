/** A new day: nothing was paid yet. Not built yet. */
export function clearDayCharge(): void {}
