/** A new day: ends the season of the battle pass and begins the next. Not built yet. */
export function refreshBattlePass(): void {}
