/** A new day: chests hold something else. Not built yet. */
export function refreshChestSeed(): void {}
