// Items that no code names.

/** Burrow maps of any kind: never owned, it only tells where they come from. */
export const ANY_MAP = 185;

/** Boxes that open when they are gained. */
export const [COIN_SACK, BERRY_BASKET, TINKERS_BOX] = [200, 201, 202];
/** Boxes from which players choose pieces of a hero: a blue, a purple or an orange one. */
export const FRIEND_BOXES = [210, 211, 212] as const;
/** Food and other things to choose from, once a day. */
export const PICNIC_BASKET = 220;
