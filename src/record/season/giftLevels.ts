/** Points for each level of the gift pass. They have a file of their own, so that the build need not load the record. */
export const GIFT_LEVEL_POINTS = 100;
