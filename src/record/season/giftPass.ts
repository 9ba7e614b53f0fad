/** A new season of the gift pass: clears what the last one left. Not built yet. */
export function clearGiftRecord(): void {}
