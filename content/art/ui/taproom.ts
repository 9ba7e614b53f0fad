import { matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, line, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { MATTER } from '../palette.ts';
import { tile } from './rooms.ts';

const { wood, iron, gold, red, cloth, teal, purple } = MATTER;

const folds: Svg =
  shape('M0,0H120V160H0Z', red[0]) + shape('M84,0H120V160H84Z', red[1]) + line('M20,-10V170', 10, red[2]);

const hem: Svg = [-120, 0, 120]
  .map((x) => matte(`M${x},-20H${x + 120}V22C${x + 100},62 ${x + 20},62 ${x},22Z`, gold, { depth: 0.7 }))
  .join('');

const pennants: Svg =
  [red, cloth, teal, purple]
    .map((tones, index) => {
      const [x, y, angle] = [45 + 90 * index, [24, 42, 42, 24][index], [16, 5, -5, -16][index]];
      return at(x, y, matte(polygon(-28, 0, 28, 0, 0, 56), tones, { depth: 0.6, ink: 4.5 }), angle);
    })
    .join('') + line('M0,8Q180,82 360,8', 5);

const barrel = (): Svg =>
  matte('M-44,0C-58,-36 -58,-84 -44,-120H44C58,-84 58,-36 44,0Z', wood, {
    depth: 1.1,
    inside:
      line('M-18,-120C-24,-84 -24,-36 -18,0M18,-120C24,-84 24,-36 18,0', 3.5, wood[1]) +
      shape(roundedBox(-60, -98, 120, 14, 2) + roundedBox(-60, -36, 120, 14, 2), iron[0], { ink: 4 }),
  });

/** What only the Taproom shows, below "texture/ui/taproom". */
export const taproomPictures = (): Pictures =>
  below('texture/ui/taproom', {
    curtain: tile(120, 160, folds),
    hem: tile(120, 60, hem + line('M-10,2H130', 5)),
    pennants: tile(360, 108, pennants),
    barrel: part(barrel()),
  });
