/** Points for each level of the gift pass. The build reads this, too, and so would load whatever this file imports. */
export const GIFT_LEVEL_POINTS = 100;
