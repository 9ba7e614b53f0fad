/*
 * Draws the backdrops and loose props of shop offers as SVG strings and hands them out as pictures
 * below one folder. A scene is a sum of strings painted in order, so later ones cover earlier
 * ones: sky first, then hills, then objects. Scenes count from their upper left corner with y
 * growing downwards, while props such as `parcel` and `basket` stand on y 0 and reach into
 * negative y. The two exported functions share a folder, so their keys must differ.
 */
import { cord, groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, frame, framedScene, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, repeated, type Svg, scatter, shape } from '../draw/svg.ts';
import { starPath } from '../landmarks/kit.ts';
import { JELLY, MATTER, type Tones } from '../palette.ts';
import { door, lamp, porthole } from '../town/house.ts';
import { fence, flowerPot, mushroom } from '../town/things.ts';
import { block, sparkle } from './packs.ts';

const { wood, darkWood, gold, cloth, red, blue, teal, purple, pink, leaves } = MATTER;

const WIDE = 620;
const SKY = '#9BDCFB';
const GRASS = '#95D561';

/** Everything below a gentle hill whose top is at `y`. */
const ground = (y: number, colour: string, middle = WIDE / 2): Svg => oval(middle, y + 400, 1100, 400, colour);

const cloud = (x: number, y: number, size = 1): Svg =>
  at(
    x,
    y,
    shape('M-56,0C-74,-4 -66,-32 -42,-28C-38,-58 8,-60 16,-34C44,-46 72,-6 50,0Z', '#fff', { opacity: 0.85 }),
    0,
    size,
  );

/**
 * Twelve rays, 30 degrees apart, close the circle. A ray is 190 wide at a distance of 720, which
 * is about 15 degrees, so the gaps are as wide as the rays.
 */
const sunburst = (x: number, y: number, colour: string): Svg =>
  repeated(12, (ray) => at(x, y, shape('M0,0L-95,-720H95Z', colour), 30 * ray));

/**
 * The index gives each star a column of its own, which spreads them over the whole width: 9 stars
 * over 620 get columns about 69 wide. The second argument of `scatter` differs for x, y and size,
 * so that the three don't move together.
 */
const sparkles = (count: number, width: number, height: number): Svg =>
  repeated(count, (index) =>
    sparkle(
      ((index + scatter(index, 1)) * width) / count,
      20 + scatter(index, 2) * height,
      0.4 + scatter(index, 3) * 0.6,
    ),
  );

const doorstep = (): Svg =>
  cloud(540, 170) +
  oval(520, 330, 260, 110, '#7FDDAE') +
  at(520, 300, fence()) +
  at(600, 300, fence()) +
  matte('M-20,-20H250Q290,150 270,310H-20Z', cloth, { depth: 1.8 }) +
  door(130, 304, 150, 190, teal) +
  at(244, 150, lamp(0, 0, 'lit'), 0, 1.3) +
  porthole(10, 170, 30, 'lit') +
  ground(292, GRASS) +
  oval(220, 380, 250, 56, '#EFD29B') +
  at(36, 330, flowerPot());

const party = (): Svg =>
  sunburst(310, 290, '#FFB5D6') +
  sparkles(9, WIDE, 240) +
  [JELLY.sky, JELLY.honey, JELLY.teal, JELLY.violet]
    .map((tones, index) => {
      // Both lists are read by the index of the tone, so a fifth balloon needs a fifth x and a
      // fifth y.
      const [x, y] = [[56, 124, 500, 566][index], [190, 226, 232, 196][index]];
      // The string starts in the middle of the balloon and is painted first, so the balloon hides
      // its upper end.
      return line(`M${x},${y}q-12,70 4,130`, 3) + jelly(ovalPath(x, y, 30, 37), tones, { depth: 0.6, ink: 4.5 });
    })
    .join('') +
  ground(310, purple[0]) +
  ground(330, purple[2]);

/**
 * The ribbon follows from the size: on a box of 92 by 78 it runs down the middle and across at
 * -39, from -46 to 46.
 */
const parcel = (width: number, height: number, tones: Tones, ribbon: Tones): Svg =>
  cord(`M0,${-height}c-44,-44 -52,8 0,0c52,8 44,-44 0,0`, 7, ribbon[0]) +
  block(width, height, 0, tones, line(`M0,0V${-height}M${-width / 2},${-height / 2}h${width}`, 13, ribbon[0]));

/**
 * A height of 40 with the bottom at 20 puts the middle of the envelope on the origin, so `angle`
 * turns it in place.
 */
const letter = (x: number, y: number, angle: number): Svg =>
  at(x, y, block(58, 40, 20, cloth, line('M-29,-18L0,4L29,-18', 3.5, cloth[1]), 6) + oval(0, 4, 6, 6, red[0]), angle);

/**
 * The cart is built around a point on the road, with the load painted before the cart. The two
 * lower parcels end at -70 and the side of the cart begins at -76, so their feet are hidden and
 * they seem to stand inside.
 */
const postCart = (): Svg =>
  cloud(70, 80) +
  cloud(330, 60, 0.7) +
  oval(120, 290, 300, 110, '#7FDDAE') +
  ground(236, GRASS) +
  oval(330, 320, 380, 56, '#EFD29B') +
  letter(60, 150, -20) +
  letter(296, 110, 16) +
  at(
    450,
    284,
    groundShadow(120, 16) +
      at(-56, -70, parcel(92, 78, red, gold), -4) +
      at(50, -70, parcel(104, 96, blue, cloth), 3) +
      at(-16, -150, parcel(78, 58, gold, pink), -9) +
      cord('M-110,-60L-160,-84', 8, darkWood[0]) +
      block(232, 48, -28, wood, line('M-116,-52H116', 4, wood[1])) +
      [-66, 66]
        .map((x) => matte(ovalPath(x, -24, 26, 26), darkWood, { depth: 0.5 }) + oval(x, -24, 8, 8, gold[0]))
        .join(''),
  );

const TALL = { width: 300, height: 480 };
/**
 * The whole drawing moves down by 40, so the hill that `morning` puts at 320 ends up at 360 of
 * 480.
 */
const tall = (background: string, svg: Svg): Picture =>
  framedScene(TALL.width, TALL.height, background, at(0, 40, svg));

const morning = (): Svg =>
  sunburst(150, 330, '#FFE0A6') +
  cloud(220, 50, 0.8) +
  ground(320, GRASS, 150) +
  letter(60, 90, -18) +
  letter(236, 140, 14) +
  at(252, 330, parcel(72, 62, red, gold)) +
  at(40, 420, mushroom());

/**
 * The moon is two arcs between the same points: one of radius 52 the long way round, and one of 44
 * that comes back on the same side and leaves a crescent.
 */
const night = (): Svg =>
  sparkles(10, TALL.width, 250) +
  matte('M230,4A52,52 0 1 0 266,80A44,44 0 0 1 230,4Z', gold, { depth: 0.6 }) +
  oval(40, 410, 130, 80, '#8F7CD8') +
  oval(270, 410, 130, 84, '#8F7CD8') +
  oval(150, 440, 190, 84, '#D2C2FF');

/**
 * The foot is fixed at 350, so `height` moves only the tip. `pond` paints its water from 310 after
 * the reeds, which hides their feet.
 */
const reed = (x: number, height: number): Svg =>
  cord(`M${x},350q6,${-height / 2} 0,${-height}`, 4, leaves[0], 3) +
  at(x, 350 - height, block(18, 48, 14, darkWood, '', 9));

const pond = (): Svg =>
  oval(150, 290, 120, 120, '#FFE691') +
  cloud(70, 50, 0.8) +
  cloud(236, 110, 0.6) +
  reed(26, 130) +
  reed(252, 160) +
  reed(280, 116) +
  ground(310, '#4FC4EA', 150) +
  line('M20,416h44M240,330h40M226,412h40', 5, '#C9F4FB') +
  matte(ovalPath(140, 366, 108, 26), leaves, { depth: 0.8, ink: 4.5 });

const treasury = ([wall, floor]: Tones, rays: string): Picture =>
  framedScene(WIDE, 300, wall, sunburst(160, 210, rays) + sparkles(12, WIDE, 200) + ground(244, floor));

/** The front of an open present, for whatever is shown inside it. */
const openPresent = (tones: Tones, ribbon: Tones): Svg =>
  groundShadow(110, 16) +
  block(176, 78, 0, tones, line('M0,0V-78', 30, ribbon[0])) +
  block(196, 28, -66, tones, line('M0,-66V-94', 30, ribbon[0]), 9);

/**
 * The handle and the food come before the basket. The two fruits reach down to -69 and the rim is
 * at -80, so they look as if they lie in it; the red cloth comes last and hangs over the rim.
 */
const basket = (): Svg =>
  groundShadow(100, 16) +
  cord('M-70,-80C-70,-200 70,-200 70,-80', 11, wood[0]) +
  at(
    -34,
    -70,
    matte(ovalPath(0, -30, 20, 52), gold, { depth: 0.6, inside: line('M-10,-56l18,8M-10,-36l18,8', 4, gold[1]) }),
    -18,
  ) +
  jelly(ovalPath(40, -94, 26, 25), JELLY.coral, { depth: 0.5 }) +
  jelly(ovalPath(6, -90, 22, 21), JELLY.leaf, { depth: 0.5 }) +
  matte('M-92,-80H92L76,0H-76Z', wood, {
    inside: line('M-92,-52H92M-92,-26H92M-48,-80V0M0,-80V0M48,-80V0', 4, wood[1]),
  }) +
  matte('M-60,-84H30L-14,-30Z', red, { depth: 0.5, ink: 4.5 });

/**
 * The blanket is 320 wide at the back and 460 in front, and its long stripes spread in the same
 * way, from 210 to 170 on the left. New stripes have to follow that slant.
 */
const picnic = (): Svg =>
  cloud(100, 70) +
  cloud(520, 56, 0.8) +
  oval(540, 170, 240, 80, '#7FDDAE') +
  ground(120, GRASS) +
  matte('M150,150H470L540,240H80Z', cloth, {
    inside: line('M210,150L170,240M310,150V240M410,150L450,240M100,172H520M80,212H540', 20, red[0], 0.55),
  }) +
  at(56, 176, mushroom()) +
  at(572, 190, mushroom(purple), 0, 0.8);

/**
 * The ground and the bands overrun the 120 by 160 frame, so no edge stays bare. Left and right
 * edges have the same plain colour, so copies can stand side by side.
 */
const velvet = (): Svg =>
  shape('M-2,-2H122V162H-2Z', '#5B2352') + line('M20,-9V169', 26, '#6F2C60') + line('M84,-9V169', 14, '#481B47');

/**
 * The frame shows one curtain of 180, but a neighbour is drawn on both sides and a tassel on each
 * seam. Half a tassel falls on either edge, so copies in a row join into whole ones.
 */
const swag = (): Svg =>
  repeated(3, (index) =>
    at(
      180 * (index - 1),
      0,
      matte('M0,-20H180V84Q90,170 0,84Z', red, {
        depth: 1.4,
        inside: line('M0,20Q90,96 180,20M0,52Q90,130 180,52', 5, red[1]) + line('M0,84Q90,170 180,84', 22, gold[0]),
      }),
    ),
  ) +
  repeated(2, (side) =>
    at(180 * side, 84, cord('M0,0V26', 4, gold[0], 3) + matte('M-7,24H7L14,60H-14Z', gold, { depth: 0.4, ink: 4 })),
  );

/** The scenes of the VIP shop, the first-purchase offers and the gift choices. */
export const offerScenePictures = (): Pictures =>
  below('texture/ui/offer', {
    post_cart: framedScene(WIDE, 320, SKY, postCart()),
    page_0: tall('#FFC97A', morning()),
    page_1: tall('#45398F', night()),
    page_2: tall('#FFB08F', pond()),
    treasury_0: treasury(JELLY.honey, '#FFD772'),
    treasury_1: treasury(JELLY.violet, '#C9A6FF'),
    treasury_2: treasury(JELLY.teal, '#6FE3C8'),
    present: part(openPresent(red, gold)),
    hat_box: part(openPresent(teal, pink)),
    picnic: framedScene(WIDE, 220, SKY, picnic()),
    basket: part(basket()),
    velvet: frame(120, 160, velvet()),
    swag: frame(180, 152, swag()),
  });

/** What stands behind the pictures of limited packs. */
export const packScenePictures = (): Pictures =>
  below('texture/ui/offer', {
    doorstep: framedScene(WIDE, 400, SKY, doorstep()),
    party: framedScene(WIDE, 400, JELLY.pink[0], party()),
    seal: part(jelly(starPath(0, 0, 66, 55, 14), JELLY.coral)),
  });
