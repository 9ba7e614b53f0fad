/** A new day: supplies can be bought again. Not built yet. */
export function refreshShop(): void {}
