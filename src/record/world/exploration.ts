/** Whether something was found for an entry of the exploration, such as one of its bosses. Not built yet. */
export const checkExploredEntry = (_entry: number, _value: number): boolean => false;

/** Marks something as found. Not built yet. */
export function addExploredEntry(_entry: number, _value: number): void {}
