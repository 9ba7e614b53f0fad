/** A new day of a festival. Not built yet. */
export function refreshActivity(): void {}
