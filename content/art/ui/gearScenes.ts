/*
 * Draws the large objects for the gear scenes: a tree growing from a teapot, a backpack and a
 * cushioned stone stand. Each is one string of layered shapes, from the ground shadow at the back
 * to the details in front. They stand near y = 0 and grow upwards into negative y, centred on x =
 * 0. Positions are plain numbers, so moving one layer means checking those that cover its edges.
 */
import { cord, groundShadow, matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { MATTER } from '../palette.ts';

const { blue, cloth, darkWood, gold, leaves, pine, red, stone, teal, wood } = MATTER;

/** A crown of leaves: an ellipse whose edge is made of bulges. */
function crown(y: number, radiusX: number, radiusY: number, bulges: number): string {
  // One point more than there are bulges: the last angle is a full turn past the first, so the
  // final arc ends where the path began.
  const points = Array.from({ length: bulges + 1 }, (_, index) => {
    // The quarter step turns the whole ring a little; with 13 bulges the first point sits at about
    // 7 degrees.
    const angle = ((index + 0.25) / bulges) * 2 * Math.PI;
    return `${Math.round(Math.cos(angle) * radiusX)},${Math.round(y + Math.sin(angle) * radiusY)}`;
  });
  // About 1.2 times half the mean distance between two points, so the arcs are flatter than half
  // circles. For radii 296 and 250 with 13 bulges it is 1037.4 / 13, rounded to 80.
  const bulge = Math.round((1.9 * (radiusX + radiusY)) / bulges);
  // Joining with the arc command puts one arc between each two points. The points run clockwise on
  // the screen, so sweep flag 1 bends the arcs outwards; 0 would dent the crown.
  return `M${points.join(`A${bulge},${bulge} 0 0 1 `)}Z`;
}

/**
 * The stem is at the origin and the tip at -38, so the angle swings the leaf around its stem.
 */
const leaf = (x: number, y: number, angle: number): Svg =>
  at(x, y, shape('M0,0C-14,-8 -14,-26 0,-38C14,-26 14,-8 0,0Z', leaves[2]) + line('M0,-4V-26', 3, leaves[0]), angle);

/**
 * The trunk starts at -130, behind the pot's rim, which is drawn later and hides the cut end. Its
 * top and the three mirrored pairs give seven ends; moving one also moves it away from its slot.
 */
const BRANCHES =
  'M0,-130C-8,-260 10,-420 0,-640M0,-200C-50,-216 -100,-240 -120,-280M0,-200C50,-216 100,-240 120,-280' +
  'M0,-330C-90,-356 -180,-370 -226,-414M0,-330C90,-356 180,-370 226,-414' +
  'M0,-490C-70,-510 -120,-530 -146,-578M0,-490C70,-510 120,-530 146,-578';

/** The tree in its teapot, as it stands in the town; a branch ends at each slot. */
const leafTree = (): Svg =>
  groundShadow(140, 28) +
  matte(crown(-452, 296, 250, 13), pine, { depth: 1.8, ink: 6 }) +
  matte(crown(-470, 256, 212, 11), leaves, { depth: 1.8, ink: 0 }) +
  [
    [-104, -440, -30],
    [104, -440, 30],
    [-250, -520, -50],
    [252, -520, 50],
    [-92, -664, -24],
    [94, -666, 24],
    [-224, -300, -110],
    [226, -300, 110],
  ]
    .map(([x, y, angle]) => leaf(x, y, angle))
    .join('') +
  cord(BRANCHES, 20, darkWood[2], 5) +
  line('M-96,-80C-156,-86 -156,-18 -86,-26', 30) +
  line('M-96,-80C-156,-86 -156,-18 -86,-26', 19, blue[0]) +
  matte('M84,-40C108,-44 112,-72 124,-98L150,-88C146,-46 122,-12 88,-16Z', blue, { depth: 0.8 }) +
  matte('M-78,-116C-120,-84 -114,-22 -76,2C-40,12 40,12 76,2C114,-22 120,-84 78,-116Z', blue, {
    depth: 1.5,
    inside: line('M-108,-64C-60,-50 60,-50 108,-64', 6, '#fff', 0.55),
  }) +
  matte(roundedBox(-88, -132, 176, 24, 11), cloth, { depth: 0.6 });

/**
 * The side pockets reach in to 62 while the body reaches out to 78, so the body, drawn after them,
 * covers their inner 16. The flap follows the front pocket, and the clasp comes last because it
 * crosses the flap's lower edge.
 */
const backpack = (): Svg =>
  groundShadow(104, 20) +
  cord('M-30,-150C-30,-186 30,-186 30,-150', 10, darkWood[2]) +
  [-1, 1].map((side) => matte(roundedBox(side * 84 - 22, -78, 44, 68, 16), wood, { depth: 0.6 })).join('') +
  matte(roundedBox(-78, -156, 156, 158, 40), red, { depth: 1.5 }) +
  matte(roundedBox(-46, -58, 92, 46, 14), cloth, { depth: 0.7, ink: 4.5, inside: line('M-36,-42H36', 3, cloth[1]) }) +
  matte('M-80,-118C-80,-172 80,-172 80,-118V-104C80,-66 -80,-66 -80,-104Z', teal, { depth: 1.2 }) +
  matte(roundedBox(-16, -96, 32, 34, 9), gold, { depth: 0.4, ink: 4.5 }) +
  oval(0, -80, 5, 6, gold[1]);

/** A cushion on a stone, above which a relic floats. */
const shrine = (): Svg =>
  groundShadow(150, 28) +
  matte('M-132,4L-120,-30H120L132,4C60,18 -60,18 -132,4Z', stone, { depth: 1.2 }) +
  matte('M-92,-26L-82,-84H82L92,-26C40,-16 -40,-16 -92,-26Z', stone, {
    depth: 1.2,
    inside: line('M-48,-84L-52,-16M0,-84V-16M48,-84L52,-16', 4, stone[1]),
  }) +
  [-1, 1].map((side) => matte(ovalPath(side * 118, -84, 11, 17), gold, { depth: 0.4, ink: 4 })).join('') +
  matte('M-120,-100C-104,-138 104,-138 120,-100C104,-62 -104,-62 -120,-100Z', red, {
    depth: 1.2,
    inside: oval(0, -106, 62, 11, red[1]),
  });

/** What stands in the scenes of the tree, the bag and the relics. */
export const gearScenePictures = (): Pictures =>
  below('texture/ui/gear', { leaf_tree: part(leafTree()), backpack: part(backpack()), shrine: part(shrine()) });
