/*
 * Paints the backgrounds and props that stand behind the panels of a screen. Pictures that repeat
 * go through tile, which cuts them to an exact rectangle, so their drawings must agree at opposite
 * edges. Props are drawn around an origin of their own, often the ground they stand on, and are
 * wrapped by part. The hearth, the anvil and tile are exported, so other drawings can build on
 * them.
 */
import { groundShadow, matte } from '../draw/materials.ts';
import { below, centred, frame, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { BODY, hand } from '../heroes/body.ts';
import { bust } from '../heroes/pictures.ts';
import { OWN_WEAPONS } from '../heroes/weapons.ts';
import { EMBER, JELLY, MATTER, type Tones } from '../palette.ts';
import { GLOOBS } from '../rigs.ts';
import { chestOpen } from '../town/things.ts';

const { wood, darkWood, stone, gold, cloth, red, steel } = MATTER;

/** Repeats seamlessly: what leaves on one side comes back on the other. */
export const tile = (width: number, height: number, svg: Svg) =>
  frame(width, height, clipped(`M0,0H${width}V${height}H0Z`, svg));

/**
 * Made for the wallpaper tile of 140 by 112, and the offsets depend on that size. The bubble at
 * (105, 28) appears again 112 lower at (105, 140), and that one again 140 to the left at (-35,
 * 140), so a part cut off at one edge is drawn at the other. A new tile size needs new positions.
 */
const bubbles = (colour: string): Svg =>
  [
    [35, 84],
    [105, 140],
    [105, 28],
    [-35, 140],
  ]
    .map(([x, y]) => at(x, y, shape(BODY, colour), 0, 0.62))
    .join('');

/**
 * Two planks of 80 fill the 160 tile. The seams at 0 and 160 are each cut in half by the tile and
 * make one full seam of 6 when copies meet. All seams run from -10 to 170, so their ends stay out
 * of sight.
 */
const planks = (tones: Tones): Svg =>
  shape('M0,0H160V160H0Z', tones[0]) +
  shape('M80,0H160V160H80Z', tones[2]) +
  line('M0,-10V170M80,-10V170M160,-10V170', 6, tones[1]);

/**
 * Two courses of 58 make the height of 116. Each course has one upright joint, at 60 above and at
 * 170 below, so a brick is 220 long and the courses are shifted by 110, half a brick. The joints
 * at the top and bottom edges are halves that meet in the next copy.
 */
const bricks: Svg =
  shape('M0,0H220V116H0Z', '#6E4A66') +
  line('M-10,0H230M-10,58H230M-10,116H230M60,0V58M170,58V116', 7, '#57384F') +
  line('M70,14H150M20,72H90', 5, '#7C5674');

/** An oven seen from inside: arch, fire and hood. */
export function hearth(): Svg {
  // One path serves as clip, dark filling and outline, so the fire can't spill over the stones.
  // The arc is 184 wide with a radius of 92, which makes it half an ellipse with its top at -92 -
  // 84 = -176. The flames are stacked from the widest, orange, to the smallest, pale one. The
  // outline comes after the clip, or its outer half would be lost.
  const mouth = 'M-92,0V-92A92,84 0 0 1 92,-92V0Z';
  return (
    matte('M-140,0V-176L-104,-214V-350H104V-214L140,-176V0Z', stone, {
      depth: 1.4,
      inside: line(
        'M-140,-176H140M-104,-214H104M-104,-262H104M-104,-310H104M-60,-214V-262M0,-214V-262M60,-214V-262M-30,-262V-310M40,-262V-310M-60,-310V-350M20,-310V-350M-118,-60H-96M-120,-120H-96M96,-60H124M96,-120H124',
        4,
        stone[1],
      ),
    }) +
    matte('M-122,-376H122V-348H-122Z', stone, { depth: 0.6 }) +
    clipped(
      mouth,
      shape(mouth, EMBER.hollow) +
        shape(
          'M-80,0C-96,-60 -64,-70 -58,-112C-34,-96 -30,-78 -24,-68C-18,-110 2,-124 12,-150C28,-118 30,-96 38,-80C48,-90 50,-104 54,-114C80,-84 92,-46 78,0Z',
          '#FF8A2B',
        ) +
        shape(
          'M-54,0C-62,-44 -38,-54 -32,-74C-16,-60 -10,-48 -4,-44C2,-68 12,-80 18,-94C34,-66 58,-38 52,0Z',
          '#FFD24A',
        ) +
        shape('M-24,0C-28,-26 0,-36 6,-56C22,-36 32,-20 26,0Z', '#FFF6C4'),
    ) +
    line(mouth, 7) +
    matte('M-152,-6H152V18H-152Z', stone, { depth: 0.6 }) +
    matte('M-58,10L-66,-8H66L58,10Z', darkWood, { depth: 0.5 })
  );
}

/**
 * The handle is one curve drawn twice: 4.5 of wood on a stroke of 11 leaves a rim of 3.25 on both
 * sides. The cup covers the handle's ends and the foam covers the cup's edge. The foot is at 0, so
 * mugs of different sizes stand level on the shelf.
 */
const mug = (x: number, size: number): Svg =>
  at(
    x,
    0,
    line('M16,-28C32,-28 32,-8 15,-8', 11) +
      line('M16,-28C32,-28 32,-8 15,-8', 4.5, wood[0]) +
      matte('M-17,-36L-15,0H15L17,-36Z', wood, { depth: 0.5, ink: 4 }) +
      matte('M-21,-34C-27,-46 -16,-52 -8,-50C-4,-58 12,-56 12,-49C22,-50 26,-38 19,-33C6,-27 -10,-27 -21,-34Z', cloth, {
        depth: 0.4,
        ink: 4,
      }),
    0,
    size,
  );

/**
 * The foot rests on 0, so a caller places it by the ground it stands on.
 */
export const anvil = (): Svg =>
  matte(
    'M-34,-40H30C44,-40 50,-36 52,-30C36,-24 24,-22 18,-16V-10H28V0H-24V-10H-14V-18C-26,-22 -34,-30 -34,-40Z',
    steel,
    { depth: 0.8 },
  );

/** Light that turns behind somebody important. */
function burst(): Svg {
  let svg = '';
  // Twelve rays, 30 degrees apart. A ray is 48 wide at a distance of 170, about 16 degrees, which
  // leaves gaps of about 14.
  for (let i = 0; i < 12; i++) svg += at(0, 0, shape('M0,0L-24,-170H24Z', '#fff', { opacity: 0.8 }), i * 30);
  // The circle of 158 cuts off the straight ends of the rays at 170, so the rim stays round while
  // it turns. Its width of 316 fits the square of 320 in roomPictures.
  return clipped(ovalPath(0, 0, 158, 158), svg);
}

/** A gloob that is glad about what the team has won, with both hands up. */
function cheering(name: 'pip' | 'sprout'): Svg {
  // Colour and weapon come from the rig, so a change there shows up here too.
  const { jelly, weapon } = GLOOBS[name];
  // One drawing serves for both hands. The left one is placed before the body and so lies behind
  // it. The right one lies on top of the weapon, in one group with it, so both tilt together and
  // the grip stays covered.
  const held = hand(JELLY[jelly]);
  return (
    groundShadow(46, 12) +
    at(-45, -46, held) +
    bust(name, 'happy') +
    at(46, -50, OWN_WEAPONS[weapon]() + held, name === 'pip' ? 14 : 22)
  );
}

/** What screens have behind their panels, below "texture/ui/room". */
export function roomPictures(): Pictures {
  // One stripe is 90 wide, so two fill the tile of 180. It begins at -20 to keep its upper outline
  // out of the tile. The curve sinks to 86 + 0.75 * 46 = 120.5, which leaves room for the outline
  // within the height of 128.
  const awning = (x: number, tones: Tones): Svg =>
    matte(`M${x},-20H${x + 90}V86C${x + 90},132 ${x},132 ${x},86Z`, tones, { depth: 0.9 });
  // Each key becomes a picture's name below the given path, so renaming a key renames the picture.
  // The lamp and its light are separate pictures that share an origin, with the beam starting
  // inside the shade's width.
  return below('texture/ui/room', {
    wallpaper: tile(140, 112, shape('M0,0H140V112H0Z', '#2F2150') + bubbles('#3A2A5C')),
    awning: tile(180, 128, awning(0, red) + awning(90, cloth)),
    planks: tile(160, 160, planks(['#7A4B45', '#623A3A', '#83524A'])),
    floor: tile(
      240,
      120,
      shape('M0,0H240V120H0Z', '#5C3A3C') + line('M-10,0H250M-10,60H250M-10,120H250M80,0V60M190,60V120', 6, '#4A2D33'),
    ),
    bricks: tile(220, 116, bricks),
    hearth: part(hearth()),
    lamp: part(
      line('M0,-200V-56', 7) +
        matte('M-56,0C-56,-36 -30,-56 0,-56C30,-56 56,-36 56,0C30,8 -30,8 -56,0Z', gold, { depth: 1 }) +
        oval(0, 6, 24, 11, '#FFF6C4', { ink: 4.5 }),
    ),
    lamp_light: part(shape('M-40,0L-150,460H150L40,0Z', '#FFE08A', { opacity: 0.34 })),
    shelf: part(
      mug(-62, 1) + mug(0, 0.85) + mug(60, 1.05) + matte(roundedBox(-102, 0, 204, 16, 8), wood, { depth: 0.6 }),
    ),
    anvil: part(anvil()),
    stage: part(
      matte(ovalPath(0, 10, 124, 36), gold, { depth: 0.9 }) +
        matte(ovalPath(0, 0, 124, 34), cloth, { depth: 0.9 }) +
        oval(0, -2, 96, 24, cloth[1], { opacity: 0.7 }),
    ),
    burst: centred(320, burst()),
    treasure: part(groundShadow(60, 14) + at(0, 0, chestOpen(), 0, 1.4)),
    cheer_pip: part(cheering('pip')),
    cheer_sprout: part(cheering('sprout')),
    balloon: part(
      matte(
        'M0,-190C58,-190 80,-150 74,-112C68,-82 34,-62 20,-40H-20C-34,-62 -68,-82 -74,-112C-80,-150 -58,-190 0,-190Z',
        red,
        { depth: 1.4, inside: shape('M-22,-200C-42,-140 -30,-86 -12,-36H12C30,-86 42,-140 22,-200Z', cloth[0]) },
      ) +
        line('M-18,-40L-20,-20M18,-40L20,-20', 4.5) +
        matte('M-26,-24H26L20,10C8,14 -8,14 -20,10Z', wood, {
          depth: 0.7,
          inside: line('M-24,-12H24M-8,-24V10M8,-24V10', 3, wood[1]),
        }),
    ),
    bench: part(
      matte(roundedBox(-110, -50, 220, 18, 8), wood, { depth: 0.9 }) +
        matte(polygon(-92, -32, -70, -32, -74, 0, -94, 0), darkWood, { depth: 0.6 }) +
        matte(polygon(92, -32, 70, -32, 74, 0, 94, 0), darkWood, { depth: 0.6 }),
    ),
  });
}
