import type { Svg } from '../draw/svg.ts';
import type { GLOOBS, GloobName } from '../rigs.ts';
import * as mage from './weapons/mage.ts';
import * as melee from './weapons/melee.ts';
import * as ranged from './weapons/ranged.ts';

// A weapon is drawn pointing up, its grip on the origin. Melee has one heavy end, ranged an arc or a fork with its
// shot, mage a staff with a drop of jelly at its tip.

/** What the heroes brought along, by the names that gear rows use. */
export const OWN_WEAPONS: Record<(typeof GLOOBS)[GloobName]['weapon'], () => Svg> = {
  rolling_pin: melee.rollingPin,
  soup_ladle: melee.soupLadle,
  burr_mitts: melee.burrMitt,
  log_shield: melee.logShield,
  wrench: melee.wrench,
  spring_boots: melee.springBoot,
  cork_sabre: melee.corkSabre,
  butter_lance: melee.butterLance,
  thistle_mace: melee.thistleMace,
  letter_sling: ranged.letterSling,
  taper_bow: ranged.taperBow,
  bell_cannon: ranged.bellCannon,
  reed_pipe: ranged.reedPipe,
  skipping_stones: ranged.skippingStones,
  long_bow: ranged.longBow,
  popcorn_pan: ranged.popcornPan,
  firework_tube: ranged.fireworkTube,
  seeker_box: ranged.seekerBox,
  kettle_wand: mage.kettleWand,
  knitting_needles: mage.knittingNeedles,
  night_cap_wand: mage.moonWand,
  twig_staff: mage.twigStaff,
  honey_dipper: mage.honeyDipper,
  mirror_shard: mage.mirrorShard,
  wool_rod: mage.woolRod,
  glass_top: mage.glassTop,
  tuning_fork: mage.tuningFork,
  dawn_ribbon: mage.dawnRibbon,
};
