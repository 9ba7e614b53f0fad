// What gloobs fight with and wear, by class. Each thing comes back in a better state every fourth tier.

/** Pictures in the hero's hand, and the icons: a quick thing and a heavy one in turn. */
export const WEAPONS = [
  ['soup_ladle', 'log_shield', 'burr_mitts', 'wrench'],
  ['letter_sling', 'popcorn_pan', 'reed_pipe', 'firework_tube'],
  ['wool_rod', 'kettle_wand', 'knitting_needles', 'twig_staff'],
] as const;

/** Icons. */
export const CHARMS = [
  ['scarf', 'hiking-boot', 'gloves', 'rescue-workers-helmet'],
  ['ring', 'socks', 'goggles', 'backpack'],
  ['prayer-beads', 'bell', 'top-hat', 'crown'],
] as const;
