/** A new week: the abyss falls back. Not built yet. */
export function resetChAbyssLv(): void {}
