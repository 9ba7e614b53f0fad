/**
 * Blanks, invisible characters, and marks that need a letter to stand on. Unicode counts the last two as symbols, but they
 * are drawn as nothing.
 */
const INVISIBLE = /^[\s\p{Cc}\p{Cf}\p{M}\p{Default_Ignorable_Code_Point}\u2800\u{1d159}]*$/u;

/** A player's name, or "" if nothing of it can be seen. The game and the server share this rule. */
export const visibleName = (name: string): string => (INVISIBLE.test(name) ? '' : name);
