/** One text in every language. Each language holds the same "%s" and "%d" in the same order. */
export type Words = readonly [english: string, simplified: string, traditional: string];

/**
 * Texts by their key. A channel that needs a text of its own gets it under its `dictKeyPrefix` and the same key; then
 * every channel with a prefix needs one.
 */
export type Texts = Readonly<Record<string, Words>>;
