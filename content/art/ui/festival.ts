/*
 * Draws a festival night out of separate pieces: a repeating sky, a string of lanterns, a
 * firework, a stall and the two sides of a card. Small helpers return SVG strings, and the
 * exported function wraps them as pictures under one path. Order in each string is depth, so what
 * hides something must come after it.
 */
import { cord, groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, centred, type Pictures, part } from '../draw/picture.ts';
import { at, dashes, line, oval, ovalPath, roundedBox, type Svg } from '../draw/svg.ts';
import { JELLY, MATTER, type Tones } from '../palette.ts';
import { tile } from './houses.ts';
import { present } from './welcome.ts';

const { wood, darkWood, gold, cloth, red, teal, pink, purple, blue } = MATTER;

const CARD = roundedBox(-42, -42, 84, 84, 18);

/**
 * The origin is the upper end of the string, so a lantern hangs from whatever point it is placed
 * at.
 */
const paperLantern = (tones: Tones): Svg =>
  line('M0,0V70', 4.5) +
  cord('M0,62V80', 5, gold[0], 3) +
  matte(ovalPath(0, 38, 30, 25), tones, { depth: 0.6, ink: 4.5, inside: line(ovalPath(0, 38, 13, 27), 3, tones[1]) }) +
  matte(roundedBox(-13, 8, 26, 10, 4), gold, { depth: 0.4, ink: 4 });

const lanterns = (): Svg =>
  line('M-400,0Q0,100 400,0', 5) +
  [red, gold, pink, teal, red, gold, pink]
    .map((tones, index) => {
      const x = (index - 3) * 104;
      // This is the height of the curve above at x: its control point at 100 makes it sag to 50 in
      // the middle. The first lantern has x = -312 and gets about 19.6, the fourth has x = 0 and
      // gets 50. Change both together, or the lanterns leave the string.
      return at(x, 50 - 50 * (x / 400) ** 2, paperLantern(tones));
    })
    .join('');

/**
 * Twelve rays at 30 degrees each; the even ones are longer, with their dot at -70 instead of -56.
 */
const firework = (): Svg =>
  Array.from({ length: 12 }, (_, ray) =>
    at(
      0,
      0,
      line(`M0,-20V${ray % 2 ? -42 : -54}`, 6, '#FFFFFF') + oval(0, ray % 2 ? -56 : -70, 4, 4, '#FFFFFF'),
      30 * ray,
    ),
  ).join('');

const stall = (): Svg =>
  groundShadow(180, 24) +
  cord('M-136,-60V-220M136,-60V-220', 12, wood[0]) +
  at(-78, -84, present(72, 52, teal, cloth)) +
  at(82, -84, present(66, 42, blue, gold)) +
  at(4, -84, present(76, 72, purple, gold)) +
  matte(roundedBox(-148, -78, 296, 78, 10), wood, { inside: line('M-74,-78V0M0,-78V0M74,-78V0', 3.5, wood[1]) }) +
  matte(roundedBox(-162, -92, 324, 22, 10), darkWood, { depth: 0.5 }) +
  [0, 5, 1, 4, 2, 3]
    .map((stripe) => {
      // The stripes widen from 46 at the top to 58 at the bottom. They are drawn from the outside
      // in, so the middle pair lies over its neighbours.
      const [top, bottom] = [-138 + 46 * stripe, -174 + 58 * stripe];
      const path = `M${top},-290h46L${bottom + 58},-234a29,24 0 0 1 -58,0Z`;
      return matte(path, stripe % 2 ? cloth : red, { depth: 0.6 });
    })
    .join('');

/** The festival's night, and the cards of its bingo game. */
export const festivalPictures = (): Pictures =>
  below('texture/ui/festival', {
    night: tile(180, 180, '#2E2A6B', oval(30, 40, 2.5, 2.5, cloth[0]) + oval(130, 120, 2, 2, cloth[1])),
    lanterns: part(lanterns()),
    firework: part(firework()),
    stall: part(stall()),
    card_back: centred(
      92,
      jelly(CARD, JELLY.teal, { depth: 0.6 }) + dashes(roundedBox(-31, -31, 60, 60, 12), 3, JELLY.teal[2], 7, 6),
    ),
    card_face: centred(92, matte(CARD, cloth, { depth: 0.6 })),
  });
