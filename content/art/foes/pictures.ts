import { type Pictures, part } from '../draw/picture.ts';
import { at, type Svg } from '../draw/svg.ts';
import { FOES, type FoeLook, type FoeName } from '../foeRigs.ts';
import * as cogwick from './cogwick.ts';
import * as emberden from './emberden.ts';
import type { FoeParts } from './face.ts';
import * as fizzbog from './fizzbog.ts';
import * as frostplum from './frostplum.ts';
import * as hearthwold from './hearthwold.ts';
import * as hollowStar from './hollowStar.ts';
import * as mirrormere from './mirrormere.ts';
import * as nightpetal from './nightpetal.ts';
import * as saltwhistle from './saltwhistle.ts';
import * as stormloft from './stormloft.ts';
import * as tumblesand from './tumblesand.ts';

/** Drawings of the foes by world; a function of its own for each, named like the foe. */
const WORLDS: Record<string, Record<string, () => FoeParts>> = {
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
};

/** "the_cold_spoon" for theColdSpoon. */
const nameOf = (drawing: string) => drawing.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`) as FoeName;

/** Cuts a foe into its parts: each is drawn where it sits in the whole figure and turned by its joint. */
function partPictures(name: FoeName, parts: FoeParts): Pictures {
  const look: FoeLook | undefined = FOES[name];
  const pictures: Pictures = {};
  for (const [partName, svg] of Object.entries(parts)) {
    const joint = look?.joints[partName];
    if (!joint) throw new Error(`The foe "${name}" has no joint for its part "${partName}"`);
    pictures[`texture/role/${name}/${partName}`] = part(at(-joint[0], joint[1], svg));
  }
  return pictures;
}

/** The parts of all foes of each world, by the name of the world. */
export function foePictures(): Record<string, Pictures> {
  const drawn = new Set(Object.values(WORLDS).flatMap((drawings) => Object.keys(drawings).map(nameOf)));
  for (const name of Object.keys(FOES) as FoeName[]) {
    if (!drawn.has(name)) throw new Error(`No function in content/art/foes draws the foe "${name}"`);
  }
  return Object.fromEntries(
    Object.entries(WORLDS).map(([world, drawings]) => [
      world,
      Object.assign({}, ...Object.entries(drawings).map(([drawing, draw]) => partPictures(nameOf(drawing), draw()))),
    ]),
  );
}

/** Every foe whole, without its shadow. */
export const foeFigures = (): Record<FoeName, Svg> =>
  Object.fromEntries(
    Object.values(WORLDS).flatMap((drawings) =>
      Object.entries(drawings).map(([drawing, draw]) => [nameOf(drawing), Object.values(draw()).join('')]),
    ),
  ) as Record<FoeName, Svg>;
