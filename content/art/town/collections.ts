import { matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, type Svg, shape } from '../draw/svg.ts';
import { MATTER, type Tones } from '../palette.ts';
import { crystal, crystalOre, fruit, oldTreeBody, pebbleOre, sapling, treeBody } from './nature.ts';

const HEARTWOOD = '#F6D9A0';
const RING = '#D2A266';
/** Trees that can be felled bear honey-coloured fruit and a notch; those that only decorate do not. */
const HONEY = '#FFC94D';

const notch = (x: number, y: number): Svg => at(x, y, shape('M0,-8L-15,1L1,7Z', HEARTWOOD, { ink: 3.5 }));

const stump = (): Svg =>
  matte('M-16,-22C-16,-14 -20,-8 -30,-2C-20,4 -10,0 -4,-3C2,3 18,4 28,-2C19,-8 16,-14 16,-22Z', MATTER.darkWood, {
    depth: 0.6,
  }) +
  oval(0, -22, 16, 7, HEARTWOOD, { ink: 4 }) +
  line('M-7,-22a7,2.6 0 1,0 14,0a7,2.6 0 1,0 -14,0', 2.2, RING);

const stone = (x: number, y: number, size: number): Svg =>
  at(
    x,
    y,
    matte('M-16,0L-13,-13L-2,-19L12,-14L17,-1C8,4 -8,4 -16,0Z', MATTER.stone, { depth: 0.5, ink: 4.5 / size }),
    0,
    size,
  );

const rubble = (): Svg =>
  crystal(6, -12, 14, 0.34, MATTER.crystal) + stone(-22, -5, 1.1) + stone(24, -3, 0.9) + stone(-1, 1, 0.7);

/** Trees and ores that heroes harvest, in the colours of a world. */
export const harvestPictures = (leaves: Tones, rock: Tones): Pictures => ({
  sapling: part(sapling(leaves)),
  tree: part(treeBody(leaves, HONEY) + notch(16, -26)),
  old_tree: part(
    oldTreeBody(leaves) + notch(27, -30) + fruit(-52, -94, HONEY) + fruit(-8, -140, HONEY) + fruit(42, -108, HONEY),
  ),
  pebble_ore: part(pebbleOre(rock)),
  crystal_ore: part(crystalOre(rock)),
});

/** What can be harvested as it looks away from any map, and what is left of it. */
export const collectionPictures = (): Pictures =>
  below('texture/collection', {
    ...harvestPictures(MATTER.leaves, MATTER.stone),
    stump: part(stump()),
    rubble: part(rubble()),
  });
