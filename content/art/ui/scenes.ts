/*
 * Draws two kinds of pictures for choosing where to play: small landscapes, one for each entry of
 * WORLD, and four towers of stacked things. A landscape takes its colours and plants from the
 * ground theme of its world, so it follows changes to those themes. The towers are built from the
 * ground up, with small local helpers that draw one pot, wheel or tuft at a given height. In both,
 * later shapes cover earlier ones, so the order of the sums matters.
 */
import { groundShadow, matte } from '../draw/materials.ts';
import { below, frame, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { decorOf } from '../ground/decor.ts';
import { GROUND } from '../ground/themes.ts';
import { GROUND_THEMES } from '../ground/tiles.ts';
import { EMBER, MATTER, type Tones, WORLD } from '../palette.ts';
import { candleFlame } from '../town/places.ts';
import { inkBox } from './frames.ts';

const { cloth, red, iron, steel, copper, gold, leaves } = MATTER;

/**
 * Used for drawing a scene as well as for framing it. The coordinates inside worldScene are fixed
 * numbers made for this size and don't follow a change here.
 */
const WIDTH = 240;
const HEIGHT = 168;

/** A look into a world, as through a window of Wickhaven. */
function worldScene(world: number): Svg {
  // The same index reads WORLD further down, so both lists must name the worlds in the same order.
  const theme = GROUND_THEMES[world];
  const { grass, growth, path, soil } = GROUND[theme];
  const { tree, broad_tree, bush, wonder } = decorOf(theme);
  // The middle tone is skipped: base colours the far hills and light the sky.
  const [base, , light] = WORLD[world];
  // Painted from far to near: sky, pale disc, hills, ground, path, plants. Hills and ground run
  // from -10 to 260 and down to 180, past the box of 240 by 168, so no gap shows at its edges. The
  // soil is a little wider than the path on it and shows as a rim, 4 on each side at the bottom
  // and 2 at the top. The white line is added after the box and lies above everything.
  return (
    inkBox(
      WIDTH,
      HEIGHT,
      26,
      5,
      (outline) =>
        shape(outline, light) +
        oval(176, 44, 26, 26, '#fff', { opacity: 0.75 }) +
        shape('M-10,96C30,58 78,66 110,90C150,54 210,60 260,96V180H-10Z', base, { opacity: 0.65 }) +
        shape('M-10,110C60,84 150,86 260,108V180H-10Z', grass[0]) +
        shape('M92,180C96,150 132,138 120,112L134,112C156,138 132,156 146,180Z', soil) +
        shape('M96,180C100,152 134,140 122,114L132,114C150,138 128,156 142,180Z', path[0]) +
        line('M24,150q2,-9 -2,-13M33,150q0,-12 1,-17M206,156q2,-9 -2,-13M215,156q0,-12 1,-17', 4, growth[0]) +
        at(52, 126, broad_tree, 0, 0.5) +
        at(22, 152, bush, 0, 0.55) +
        at(190, 140, wonder, 0, 0.74) +
        at(150, 116, tree, 0, 0.32),
    ) + line(roundedBox(7, 7, WIDTH - 14, HEIGHT - 14, 20), 4, '#fff', 0.5)
  );
}

// Towers are piles of whatever a camp has most of.

const candleTower = (): Svg =>
  groundShadow(70, 18) +
  matte('M-62,0L-52,-70H52L62,0C20,8 -20,8 -62,0Z', cloth, { depth: 1.2 }) +
  matte('M-48,-66L-40,-130H40L48,-66C16,-58 -16,-58 -48,-66Z', cloth, { depth: 1.1 }) +
  matte('M-34,-126L-28,-184H28L34,-126C12,-118 -12,-118 -34,-126Z', cloth, { depth: 1 }) +
  matte(
    'M-54,-72C-40,-80 40,-80 54,-72C50,-50 44,-50 40,-62C34,-40 24,-44 22,-62C10,-50 -4,-50 -8,-62C-16,-36 -28,-44 -28,-62C-36,-50 -50,-50 -54,-72Z',
    ['#FFFFFF', '#F0DDBA', '#FFFFFF'],
    { depth: 0.5, ink: 4 },
  ) +
  candleFlame(0, -190, 'lit', 1.5);

const hearthTower = (): Svg => {
  // Here y is the height of the rim and width is half the pot's width. The body narrows to 0.86 of
  // that and its belly ends about 52 below the rim. The handle is a stroke of 6.5 on one of 15,
  // and the rim comes last to cover the upper edge of the body.
  const pot = (y: number, width: number, tones: Tones): Svg =>
    matte(
      `M${-width},${y}L${-width * 0.86},${y + 46}C${-width * 0.3},${y + 54} ${width * 0.3},${y + 54} ${width * 0.86},${y + 46}L${width},${y}Z`,
      tones,
      { depth: 1.1 },
    ) +
    line(`M${width},${y + 10}C${width + 24},${y + 8} ${width + 22},${y + 36} ${width - 4},${y + 34}`, 15) +
    line(`M${width},${y + 10}C${width + 24},${y + 8} ${width + 22},${y + 36} ${width - 4},${y + 34}`, 6.5, tones[0]) +
    matte(roundedBox(-width - 5, y - 8, 2 * width + 10, 14, 6), tones, { depth: 0.6 });
  // Drawn from the lowest pot up, so each pot stands in front of the rim below it. The pot at -106
  // reaches down to about -54, while the rim of the one at -50 begins at -58, so they overlap by 4
  // and no gap opens. Moving one pot means moving those above it.
  return (
    groundShadow(78, 18) +
    pot(-50, 62, red) +
    pot(-106, 54, steel) +
    pot(-160, 46, copper) +
    matte('M-40,-166C-38,-192 38,-192 40,-166Z', steel, { depth: 0.8 }) +
    oval(0, -192, 8, 7, gold[0], { ink: 4.5 })
  );
};

const wildTower = (): Svg => {
  // The origin is the foot of the pot, so size changes its height and leaves it standing where it
  // is.
  const pot = (x: number, y: number, size: number): Svg =>
    at(
      x,
      y,
      matte('M-42,-46H42L32,0C12,6 -12,6 -32,0Z', copper, { depth: 1 }) +
        matte(roundedBox(-48, -60, 96, 18, 7), copper, { depth: 0.7 }),
      0,
      size,
    );
  // Grows from its root at the origin: two side leaves, then a middle leaf that covers where they
  // meet.
  const tuft = (x: number, y: number, size: number): Svg =>
    at(
      x,
      y,
      matte('M0,0C-30,-6 -40,-30 -34,-44C-14,-40 -4,-24 0,0ZM0,0C30,-6 40,-30 34,-44C14,-40 4,-24 0,0Z', leaves, {
        depth: 0.7,
      }) + matte('M0,0C-16,-20 -12,-46 0,-58C12,-46 16,-20 0,0Z', leaves, { depth: 0.6 }),
      0,
      size,
    );
  // The side tufts come before the pots that hide their roots. A pot's rim is 60 * size above its
  // foot: the lowest ends at -78 and the next stands at -74, ends at -137 and carries the third at
  // -132. A new size therefore moves everything above it. The top tuft is drawn last, with its
  // root within the last rim.
  return (
    groundShadow(74, 18) +
    tuft(-48, -52, 0.7) +
    tuft(48, -52, 0.7) +
    pot(0, 0, 1.3) +
    tuft(-36, -122, 0.6) +
    tuft(38, -122, 0.6) +
    pot(0, -74, 1.05) +
    pot(0, -132, 0.8) +
    tuft(0, -178, 0.9)
  );
};

const sparkTower = (): Svg => {
  // A disc seen at an angle: an ellipse flattened to 0.42 for the top, and a wall of 22 below it
  // that follows the same curve. The ribs are given as fractions of the radius and are longer than
  // the wall, so they reach its lower edge at any radius used here. Within that callback, part is
  // such a fraction and not the imported function.
  const wheel = (y: number, radius: number, tones: Tones): Svg =>
    matte(ovalPath(0, y, radius, radius * 0.42), tones, { depth: 1 }) +
    matte(
      `M${-radius},${y}V${y + 22}C${-radius * 0.5},${y + 22 + radius * 0.42} ${radius * 0.5},${y + 22 + radius * 0.42} ${radius},${y + 22}V${y}C${radius * 0.5},${y + radius * 0.42} ${-radius * 0.5},${y + radius * 0.42} ${-radius},${y}Z`,
      tones,
      {
        depth: 0.9,
        inside: line(
          [-0.8, -0.5, -0.17, 0.17, 0.5, 0.8].map((part) => `M${radius * part},${y}V${y + 60}`).join(''),
          4,
          tones[1],
        ),
      },
    );
  // Wheels shrink from 72 to 48 on the way up, and each covers the middle of the one below. The
  // rod ends at -124, on the top face of the last wheel, which lies around -120. The spark comes
  // last, over the rod's tip.
  return (
    groundShadow(78, 18) +
    wheel(-42, 72, iron) +
    wheel(-82, 60, gold) +
    wheel(-120, 48, copper) +
    matte(roundedBox(-7, -196, 14, 72, 5), steel, { depth: 0.5 }) +
    shape('M6,-238L-16,-206H0L-8,-178L20,-214H4L14,-238Z', EMBER.glow, { ink: 4.5 })
  );
};

/** The towers that a player chooses from. */
export const towerPictures = (): Pictures =>
  below('texture/ui/challenge', {
    tower0: part(candleTower()),
    tower1: part(hearthTower()),
    tower2: part(wildTower()),
    tower3: part(sparkTower()),
  });

/** A view of each world. */
export const scenePictures = (): Pictures =>
  below(
    'texture/ui/main/world',
    Object.fromEntries(WORLD.map((_, world) => [`map${world}`, frame(WIDTH, HEIGHT, worldScene(world))])),
  );
