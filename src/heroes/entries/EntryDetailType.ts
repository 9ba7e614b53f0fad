/** Whose attributes `ViewEntryDetail` lists. */
export const EntryDetailType = { Hero: 0, Tree: 1, Remains: 2 } as const;
export type EntryDetailType = (typeof EntryDetailType)[keyof typeof EntryDetailType];
