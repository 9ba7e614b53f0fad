/*
 * Draws the hall's cards, the tower floors and the places where a challenge is begun, and returns
 * them in three groups that share one texture path. Cards and floors are fixed scenes measured
 * from their top left corner, while places are drawn around an origin on the ground. Backgrounds
 * such as HILLS and CRAGS serve twice, cropped in a card and as a tile of 720, so their two ends
 * must stay at the same height.
 */
import { emberEye, flame, matte } from '../draw/materials.ts';
import { below, framedScene, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, line, mirrored, oval, ovalPath, polygon, repeated, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { brazier, coinStack, DARK_PINE, vaultDoor } from '../ground/arenaProps.ts';
import { EMBER, HUSK, JELLY, MATTER } from '../palette.ts';
import { pine } from '../town/nature.ts';
import { chestOpen, fence, lantern } from '../town/things.ts';
import { coin, heap, tile } from './houses.ts';
import { cloud } from './islands.ts';
import { lightOnGround, moon, stars } from './travel.ts';

const { gold, darkWood, red } = MATTER;

/**
 * The copy is mirrored about x 0, so whatever is passed in must already stand at its place on one
 * side.
 */
const bothSides = (svg: Svg): Svg => svg + mirrored(svg);

/** The joints of a wall whose bricks are 120 by 50. */
const bricks = (width: number, height: number, colour: string): Svg =>
  repeated(Math.ceil(height / 50), (row) =>
    line(
      `M0,${50 * row + 2}H${width}${repeated(Math.ceil(width / 120), (column) => `M${120 * column + 30 + 60 * (row % 2)},${50 * row + 2}v50`)}`,
      4,
      colour,
    ),
  );

const eyes = (x: number, y: number, size: number): Svg => at(x, y, emberEye(14, 0) + emberEye(-14, 0, 1, -1), 0, size);

// --- the vault

const torch = (): Svg =>
  oval(0, -30, 54, 54, JELLY.honey[2], { opacity: 0.16 }) +
  flame(0, -8, 1.2) +
  matte(polygon(-17, -10, 17, -10, 6, 50, -6, 50), darkWood, { depth: 0.5, ink: 4.5 });

/**
 * The door comes first and the treasure after it, so the heaps stand in front. The loose coins
 * alternate between y 30 and 52, which keeps them from lying in a row.
 */
const vault = (): Svg =>
  at(0, -215, vaultDoor()) +
  bothSides(at(270, -300, torch())) +
  at(-262, -40, heap(coin(), 38)) +
  at(-180, -44, coinStack(5)) +
  at(-328, -46, coinStack(8)) +
  at(268, -36, chestOpen(), 0, 1.1) +
  at(180, -46, coinStack(3)) +
  [-210, -120, 130, 215].map((x, index) => oval(x, 30 + 22 * (index % 2), 15, 8, gold[0], { ink: 4 })).join('');

// --- the night watch

const HILLS = 'M0,120C70,120 90,40 190,40C300,40 320,130 420,130C490,130 510,80 580,80C650,80 660,120 720,120V200H0Z';

/**
 * The pairs of eyes are placed one by one rather than mirrored, so the two sides differ. The three
 * discs of light overlap: at an opacity of 0.12 each they add up to about 0.32 in the middle, 0.23
 * in the next ring and 0.12 at the rim.
 */
const watch = (): Svg =>
  at(-360, -520, stars(720, 230, 15)) +
  at(230, -390, moon, 0, 1.2) +
  bothSides(at(320, -60, pine(DARK_PINE, HUSK.dusk), 0, 1.7) + at(205, -70, pine(DARK_PINE, HUSK.dusk), 0, 1.15)) +
  eyes(-312, -150, 0.9) +
  eyes(-205, -128, 0.65) +
  eyes(322, -180, 0.8) +
  eyes(208, -118, 0.6) +
  bothSides(at(290, -30, fence(), 0, 0.9)) +
  [190, 135, 85].map((radius) => oval(0, -230, radius, radius, JELLY.honey[2], { opacity: 0.12 })).join('') +
  lightOnGround(0, 0) +
  at(0, -44, lantern().svg, 0, 1.9);

// --- the boss's ring

const CRAGS = 'M0,130L60,50L110,110L190,10L270,130L340,80L420,140L520,20L590,100L650,60L720,130V200H0Z';

/**
 * The string starts at x 0, so its mirrored copy joins it there. The flags' points were read off
 * the curve, for example y 20 at x 50, and must be moved by hand if the string changes.
 */
const pennants = (): Svg =>
  line('M0,0Q140,70 380,-10', 4) +
  [
    [50, 20],
    [125, 32],
    [205, 30],
    [290, 15],
  ]
    .map(([x, y], index) =>
      at(x, y, matte(polygon(-24, 0, 24, 0, 0, 52), index % 2 ? gold : red, { depth: 0.4, ink: 4 })),
    )
    .join('');

/**
 * Two ovals of the same width, 16 apart in height, make the platform. The lower one reaches y 64
 * and the upper one 44, so an edge of 20 shows in front and none at the back.
 */
const ring = (): Svg =>
  oval(0, -200, 205, 205, EMBER.glow, { opacity: 0.3 }) +
  oval(0, -200, 160, 160, '#FFB45A', { opacity: 0.75 }) +
  bothSides(at(0, -440, pennants())) +
  matte(ovalPath(0, 8, 260, 56), HUSK.dusk, { depth: 1.2 }) +
  matte(ovalPath(0, -8, 260, 52), HUSK.ash, { depth: 1.2, inside: line(ovalPath(0, -8, 215, 36), 4, HUSK.ash[1]) }) +
  bothSides(at(305, -60, brazier()));

// --- cards of the hall and floors of the towers

const ground = (colour: string): Svg => shape('M0,146C160,128 420,132 620,150V190H0Z', colour);
const halo = (colour: string): Svg => oval(92, 96, 78, 78, colour, { opacity: 0.25 });
/**
 * The ground is painted last and cuts off the lower part of the halo, which then seems to stand
 * behind the horizon.
 */
const hallCard = (sky: string, far: Svg, floor: string): Picture =>
  framedScene(620, 184, sky, far + halo(JELLY.honey[2]) + ground(floor));

const rooftops = (): Svg =>
  repeated(6, (index) => {
    // The factor 5 with the remainder by 3 gives 0, 2, 1, 0, 2, 1, so the eaves lie at 70, 122, 96
    // and then the same again. The heights look irregular but are the same on each call.
    const top = 70 + 26 * ((index * 5) % 3);
    const house = shape(polygon(0, 190, 0, top, 48, top - 36, 96, top, 96, 190), '#352A5C');
    // Houses are 96 wide and start 104 apart, which leaves gaps of 8. The sixth ends at 616, just
    // inside the card's 620.
    return at(104 * index, 0, house + shape(roundedBox(36, top + 6, 24, 30, 10), '#231A42'));
  });

const STALACTITES = 'M0,0H620V20L590,70L560,24L510,96L470,22L420,54L380,18L330,44L280,14L220,40L170,12L0,30Z';

/** The wall, the joints and the floor of each tower. */
const TOWER_TONES = [
  ['#6C5A9C', '#5C4B8A', MATTER.cloth],
  ['#94504E', '#7F4247', MATTER.copper],
  ['#3F7660', '#346553', MATTER.wood],
  ['#46588F', '#3B4B7E', MATTER.steel],
] as const;

/**
 * The floor slab runs past the left, right and bottom of the scene, so its outline shows only
 * along the top at y 186. The tuple type comes from the as const on TOWER_TONES, which fixes the
 * order wall, joints, floor. The position in that list also gives the picture its name, floor0 to
 * floor3, so reordering the rows swaps the towers' looks.
 */
const towerFloor = ([wall, joints, floor]: (typeof TOWER_TONES)[number]): Picture =>
  framedScene(620, 224, wall, bricks(620, 224, joints) + matte('M-10,186H630V240H-10Z', floor, { ink: 4.5 }));

/** The hall's cards. */
export const challengePictures = (): Pictures =>
  below('texture/ui/challenge', {
    card_towers: hallCard(
      '#3D6FC0',
      `<g opacity="0.22">${at(540, 46, cloud)}${at(370, 110, cloud, 0, 0.8)}${at(30, 40, cloud, 0, 0.6)}</g>`,
      '#3F9156',
    ),
    card_vault: hallCard('#8A5A3C', bricks(620, 184, '#784C36'), '#B9772C'),
    card_watch: hallCard('#2E2A6E', at(380, 0, stars(240, 50, 5)) + at(0, 10, shape(HILLS, '#3B3884')), '#2F6B5A'),
    card_deep: hallCard('#1D4B5E', shape(STALACTITES, '#276478'), '#237F8C'),
    card_boss: hallCard('#8E3550', at(0, 30, shape(CRAGS, '#712A4A')), '#4B3D63'),
    card_story: hallCard('#1F1840', rooftops(), '#4A4C6C'),
  });

/** What stands behind the towers, and their floors. */
export const towerScenePictures = (): Pictures =>
  below('texture/ui/challenge', {
    tower_sky: framedScene(
      288,
      316,
      '#9BDCFB',
      at(60, 110, cloud, 0, 0.7) +
        at(236, 56, cloud, 0, 0.55) +
        oval(240, 300, 150, 80, '#86CFC0') +
        oval(130, 330, 220, 86, '#95D561'),
    ),
    ...Object.fromEntries(TOWER_TONES.map((tones, tower) => [`floor${tower}`, towerFloor(tones)])),
  });

/** The places where a challenge is begun. They have their origin where fighters stand. */
export const challengePlacePictures = (): Pictures =>
  below('texture/ui/challenge', {
    vault_horizon: tile(240, 800, null, bricks(240, 800, '#69422F')),
    vault: part(vault()),
    watch_horizon: tile(720, 200, null, shape(HILLS, '#35347C')),
    watch: part(watch()),
    ring_horizon: tile(720, 200, null, shape(CRAGS, '#5E2545')),
    ring: part(ring()),
  });
