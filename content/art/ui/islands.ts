import { matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, type Svg, shape } from '../draw/svg.ts';
import { decorOf } from '../ground/decor.ts';
import { GROUND } from '../ground/themes.ts';
import { GROUND_THEMES, type GroundTheme } from '../ground/tiles.ts';
import { INTERFACE } from '../palette.ts';
import { greatWick } from '../town/wick.ts';

const TOP = 'M-70,-8C-78,-34 -40,-48 -4,-46C36,-50 76,-36 72,-10C70,10 34,20 0,18C-36,20 -66,12 -70,-8Z';

/** A piece of ground that floats on the map. */
function island(theme: GroundTheme, things: Svg): Svg {
  const { grass, edge, soil, path } = GROUND[theme];
  return (
    matte('M-70,-8C-66,12 -48,30 -30,34L-14,46L2,36L18,48L34,32C52,28 68,10 72,-10Z', [soil, edge, soil], {
      depth: 0.9,
    }) +
    clipped(TOP, shape(TOP, grass[0]) + shape('M-80,4C-40,-8 20,10 80,-10V6C30,22 -40,8 -80,18Z', path[0])) +
    line(TOP, 5) +
    things
  );
}

/** Stations of the maps of all worlds, below "texture/ui/map". */
export function islandPictures(): Pictures {
  const pictures: Pictures = {
    town: part(island('hearthwold', at(0, -2, greatWick(5).svg, 0, 0.42))),
    way: part([0, 22, 44].map((x) => oval(x, 0, 7, 5, '#fff', { opacity: 0.85 })).join('')),
    locked: part(oval(0, -14, 66, 36, INTERFACE.well, { opacity: 0.62 })),
  };
  for (const theme of GROUND_THEMES) {
    const { tree, bush, rock, wonder, tall_tree: pine } = decorOf(theme);
    pictures[`${theme}_0`] = part(island(theme, at(-34, -14, tree, 0, 0.42) + at(32, -6, bush, 0, 0.45)));
    pictures[`${theme}_1`] = part(
      island(theme, at(-36, -4, rock, 0, 0.34) + at(20, -12, pine, 0, 0.42) + at(44, -4, bush, 0, 0.3)),
    );
    pictures[`${theme}_2`] = part(island(theme, at(0, -4, wonder, 0, 0.5) + at(-42, -8, bush, 0, 0.34)));
  }
  return below('texture/ui/map', pictures);
}
