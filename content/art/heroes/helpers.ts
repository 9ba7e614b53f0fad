import { jelly, matte } from '../draw/materials.ts';
import { type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg } from '../draw/svg.ts';
import { RELICS } from '../icons/relics.ts';
import { INK, JELLY, MATTER } from '../palette.ts';

const { steel, red, gold, wood, iron } = MATTER;

/** A tin can with a spout; somebody taught it to aim. */
const turretFoot: Svg = matte('M-38,0L-30,-58H30L38,0C14,8 -14,8 -38,0Z', steel, {
  depth: 0.9,
  inside: line('M-34,-16C-12,-8 12,-8 34,-16M-32,-36C-12,-28 12,-28 32,-36', 4, steel[1]),
});
const turretHead: Svg =
  matte(roundedBox(18, -13, 46, 20, 7), iron, { depth: 0.5 }) +
  matte(ovalPath(64, -3, 7, 14), gold, { depth: 0.4, ink: 4.5 }) +
  matte('M-32,8C-36,-22 -18,-36 0,-36C18,-36 36,-22 32,8C14,16 -14,16 -32,8Z', red, { depth: 0.8 }) +
  jelly(ovalPath(4, -10, 13, 12), JELLY.sky, { depth: 0.5, ink: 4.5 }) +
  oval(0, -14, 4, 3.4, '#fff');

/** A post with an old door bell on it. */
const bellPost: Svg =
  matte(roundedBox(-8, -92, 16, 94, 5), wood, { depth: 0.5 }) +
  matte(roundedBox(-30, -98, 60, 13, 6), wood, { depth: 0.6 });
const bell: Svg =
  matte(
    'M-30,34C-24,28 -24,16 -22,6C-20,-10 -10,-14 0,-14C10,-14 20,-10 22,6C24,16 24,28 30,34C14,42 -14,42 -30,34Z',
    gold,
    { depth: 0.7, inside: line('M-12,4C-14,14 -16,22 -19,30', 4, '#fff', 0.8) },
  ) + oval(0, 42, 6, 6, INK);

/** The buildings that heroes summon, each a foot and a head that turns or rings, and the relics that follow them. */
export const helperPictures = (): Pictures => ({
  'texture/role/tin_turret/foot': part(turretFoot),
  'texture/role/tin_turret/head': part(turretHead),
  'texture/role/bell_post/foot': part(bellPost),
  'texture/role/bell_post/head': part(at(0, 14, bell)),
  ...Object.fromEntries(
    RELICS.map((svg, id) => [`texture/game/relic/relic_${id}`, { svg, fit: 128, anchor: 'middle' as const }]),
  ),
});
