import type { Svg } from '../draw/svg.ts';
import type { GloobName } from '../rigs.ts';
import * as hearth from './hats/hearth.ts';
import * as spark from './hats/spark.ts';
import * as wild from './hats/wild.ts';

// A hat stands on its origin, the middle of its rim. The rim is 80 to 100 wide and always covers the top of the head.

/** Every hero's hat, by the name of the hero. */
export const HATS: Record<GloobName, () => Svg> = {
  marrow: hearth.baker,
  pip: hearth.pot,
  burdock: wild.burr,
  mossy: wild.moss,
  tinker: spark.goggles,
  boltbun: spark.springBuns,
  captain_cork: spark.plugHat,
  sir_crumb: hearth.toast,
  thistle_rex: wild.thistleCrown,
  tilly: hearth.bottleCap,
  wick: hearth.candle,
  old_bell: hearth.brassBell,
  fen: wild.lilyPad,
  plover: wild.eggShell,
  heron: wild.lotus,
  popper: spark.popcornTub,
  fuse: spark.fuseBall,
  pockets: spark.satchel,
  dewey: hearth.book,
  nan_ember: hearth.teaCosy,
  lullaby: hearth.nightCap,
  sprout: wild.leaf,
  tansy: wild.bellFlower,
  mirelle: wild.pondWitch,
  static: spark.fuzz,
  prism: spark.camera,
  professor_hum: spark.horn,
  aurora: hearth.sunrise,
  drip: wild.splash,
};
