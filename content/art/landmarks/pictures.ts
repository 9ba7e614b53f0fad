import { type Pictures, part } from '../draw/picture.ts';
import type { Svg } from '../draw/svg.ts';
import type { GroundTheme } from '../ground/tiles.ts';
import { emberden, mirrormere, nightpetal } from './halls.ts';
import { burrow, hearthwold } from './hearthwold.ts';
import { cogwick, frostplum, stormloft } from './heights.ts';
import { fizzbog, hollowStar, saltwhistle, tumblesand } from './shores.ts';

/** By name, or in worlds 1 to 10 by the place of their map in the world, because those worlds share layouts. */
const LANDMARKS: Record<GroundTheme, () => Record<string, Svg> | Svg[]> = {
  hearthwold,
  saltwhistle,
  emberden,
  frostplum,
  tumblesand,
  mirrormere,
  cogwick,
  fizzbog,
  nightpetal,
  stormloft,
  hollow_star: hollowStar,
  burrow,
};

/** The one large thing that each map of a theme is known by. */
export const landmarkPictures = (theme: GroundTheme): Pictures =>
  Object.fromEntries(
    Object.entries(LANDMARKS[theme]()).map(([name, svg]) => [`texture/map/${theme}/landmark_${name}`, part(svg)]),
  );
