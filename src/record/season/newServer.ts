/** A new day: the player can sign in to the new-server event again. Not built yet. */
export function refreshNewServerSignIn(): void {}

/** A new day: the event's payback is open again. Not built yet. */
export function refreshNewServerPaybackDay(): void {}

/** A new day of the event. Not built yet. */
export function refreshNewServerDay(): void {}

/** Every third day the event's gifts are back. Not built yet. */
export function refreshNewServerGiftWave(): void {}

/** How far a bounty of the event is, -1 once it was claimed. Not built yet. */
export const getNewServerBountyCount = (_bounty: number): number => 0;
