/** A new day: the player can sign in again. Not built yet. */
export function refreshSignIn(): void {}
