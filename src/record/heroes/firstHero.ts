/** The hero every player begins with, who also leads each new team. */
export const FIRST_HERO = 10;
