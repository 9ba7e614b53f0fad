/** A new day: fills up the items that come back by themselves. Not built yet. */
export function refreshCurrency(): void {}
