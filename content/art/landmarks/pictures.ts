import { type Pictures, part } from '../draw/picture.ts';
import type { Svg } from '../draw/svg.ts';
import type { GroundTheme } from '../ground/tiles.ts';
import { deep, night, ring, tower, vault } from './arenas.ts';
import { emberden, mirrormere, nightpetal } from './halls.ts';
import { burrow, hearthwold } from './hearthwold.ts';
import { cogwick, frostplum, stormloft } from './heights.ts';
import { fizzbog, hollowStar, saltwhistle, tumblesand } from './shores.ts';

/** By name, or by the place of their map in its world or maze where themes share layouts. */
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
  tower,
  vault,
  deep,
  ring,
  night,
};

/** The one large thing that each map of a theme is known by. */
export const landmarkPictures = (theme: GroundTheme): Pictures =>
  Object.fromEntries(
    Object.entries(LANDMARKS[theme]()).map(([name, svg]) => [`texture/map/${theme}/landmark_${name}`, part(svg)]),
  );
