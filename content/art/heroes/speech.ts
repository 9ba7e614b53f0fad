import { centred, frame, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, shape } from '../draw/svg.ts';
import { INK, INTERFACE, JELLY, MATTER } from '../palette.ts';
import { inkBox } from '../ui/frames.ts';

const CLOTH = MATTER.cloth[0];
const HEART = 'M0,9C-15,-1 -10,-11 -4,-10C-2,-10 -1,-9 0,-7C1,-9 2,-10 4,-10C10,-11 15,-1 0,9Z';

/** The inner line gives the frame its colour, so that one tail fits them all. */
const balloon = (edge: string): Picture =>
  frame(
    56,
    48,
    inkBox(56, 48, 20, 4, (outline) => shape(outline, CLOTH) + line(outline, 9, edge)),
    [24, 22, 24, 22],
  );

/** What floats over a hero on the map: speech balloons, and the dial that counts down to a revive. */
export const speechPictures = (): Pictures => ({
  'texture/role/balloon': balloon(CLOTH),
  'texture/role/balloon_alarm': balloon(JELLY.coral[1]),
  'texture/role/balloon_tail': part(shape('M-13,-3L0,16L13,-3Z', INK) + shape('M-11,-9L0,9L11,-9Z', CLOTH)),
  'texture/role/revive_dial': centred(
    56,
    oval(0, 0, 27, 27, INK) + line(ovalPath(0, 0, 20, 20), 7, INTERFACE.card) + at(0, 1, shape(HEART, JELLY.coral[0])),
  ),
  'texture/role/revive_ring': centred(56, line(ovalPath(0, 0, 20, 20), 7, JELLY.teal[0])),
});
