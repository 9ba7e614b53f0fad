/*
 * Gathers the pictures of fight effects under one folder. Particles, states, bullets and lights
 * are SVG texts merged at load; `effectPictures` adds icons, wraps them all with `part`, and joins
 * them with the ground marks, which come as finished pictures. All of them share one flat set of
 * names. Since a drawing is plain text, `freeze` is made see-through by replacing `fill`
 * attributes in the markup that `matte` returned, so it depends on the exact way `shape` and
 * `matte` write that attribute.
 */
import { crack, flame, groundShadow, matte } from '../draw/materials.ts';
import { below, centred, frame, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { emoji } from '../icons/emoji.ts';
import { EMBER, INK, JELLY, MATTER } from '../palette.ts';
import { BULLETS } from './bullets.ts';
import { LIGHTS } from './lights.ts';
import { ICE, light, star } from './shapes.ts';

const { wood, steel, stone, leaves } = MATTER;
/**
 * Also the default inner colour of `light`, so `hit`, `stronger` and `dizzy` share one yellow.
 */
const HONEY = JELLY.honey[0];

/**
 * Centred on the origin, because `glint` draws it a second time with a plain `scale(.55)`: the
 * white points then reach 8.8 of 16 units and stay in the middle of the ember-coloured ones.
 */
const sparkle = 'M0,-16L4,-4L16,0L4,4L0,16L-4,4L-16,0L-4,-4Z';

/** What flies about when something happens; the white ones take any tint. */
const particles = {
  hit: light(star(8, 40, 17), star(8, 26, 11)),
  hit_critical: light(star(10, 56, 26), star(10, 40, 18), '#FF7D6E'),
  ring: line(ovalPath(0, 0, 44, 44), 10, '#fff'),
  wave: line(ovalPath(0, 0, 60, 26), 8, '#fff'),
  sparkle: shape(sparkle, '#fff'),
  glint: shape(sparkle, EMBER.core) + shape(sparkle, '#fff', { move: 'scale(.55)' }),
  dot: oval(0, 0, 10, 10, '#fff'),
  chip: matte(polygon(-8, -5, 6, -8, 9, 3, -3, 8), stone, { depth: 0.4, ink: 3.6 }),
  splinter: matte(polygon(-14, -3, 12, -6, 15, 1, -12, 5), wood, { depth: 0.4, ink: 3.6 }),
  leaf: matte('M0,12C-12,4 -12,-10 0,-16C12,-10 12,4 0,12Z', leaves, {
    depth: 0.4,
    ink: 3.6,
    inside: line('M0,10V-10', 2.4, leaves[1]),
  }),
  confetti: shape(roundedBox(-8, -4.5, 16, 9, 2), '#fff'),
  bubble:
    oval(0, 0, 16, 16, '#E9F7FF', { opacity: 0.45 }) +
    line(ovalPath(0, 0, 17, 17), 3.4, JELLY.sky[0]) +
    line(ovalPath(0, 0, 15.4, 15.4), 2.6, '#fff') +
    oval(-6, -6, 4, 3, '#fff'),
  soft_light: [1, 0.78, 0.56, 0.36].map((size) => oval(0, 0, 64 * size, 64 * size, '#fff', { opacity: 0.24 })).join(''),
  beam:
    shape('M-34,0L-52,-240H52L34,0C18,8 -18,8 -34,0Z', '#fff', { opacity: 0.55 }) +
    shape('M-16,0L-26,-240H26L16,0Z', '#fff', { opacity: 0.7 }),
  trail: shape('M0,-9C-40,-8 -80,-3 -110,0C-80,3 -40,8 0,9C8,6 8,-6 0,-9Z', '#fff'),
};

/** What a fighter suffers or enjoys, above or around him. */
const states = {
  burn: flame(-16, 0, 0.8) + flame(14, 2, 0.9) + flame(0, -6, 1.15),
  poison:
    oval(-12, 0, 9, 9, '#A6DB5E', { ink: 3.8 }) +
    oval(10, -10, 11, 11, '#8CC746', { ink: 3.8 }) +
    oval(2, 12, 6, 6, '#C6EE8C', { ink: 3.4 }) +
    oval(7, -14, 3, 2.4, '#fff'),
  sting: [-30, 0, 30].map((angle) => at(0, 0, shape('M-4,-10L0,-34L4,-10Z', '#FF6F63', { ink: 3.6 }), angle)).join(''),
  freeze: matte('M-54,0L-60,-46L-40,-92L0,-108L40,-90L60,-44L52,0C20,8 -20,8 -54,0Z', ICE, {
    inside: line('M-40,-84L-22,-40L-50,-14M-22,-40L18,-60L36,-86M18,-60L44,-18', 4, '#fff', 0.9),
  })
    .replaceAll(`fill="${ICE[0]}"`, `fill="${ICE[0]}" fill-opacity=".55"`)
    .replaceAll(`fill="${ICE[2]}"`, `fill="${ICE[2]}" fill-opacity=".6"`)
    .replaceAll(`fill="${ICE[1]}"`, `fill="${ICE[1]}" fill-opacity=".6"`),
  shield:
    oval(0, -44, 58, 58, JELLY.sky[2], { opacity: 0.3 }) +
    line(ovalPath(0, -44, 58, 58), 5, '#fff', 0.85) +
    line('M-42,-66C-36,-78 -26,-86 -14,-90', 7, '#fff', 0.9),
  heal: line('M-12,0H12M0,-12V12', 15) + line('M-12,0H12M0,-12V12', 7.5, '#7BE58B'),
  stronger: line('M-12,6L0,-8L12,6M-12,-8L0,-22L12,-8', 11) + line('M-12,6L0,-8L12,6M-12,-8L0,-22L12,-8', 5, HONEY),
  weaker: line('M-12,-6L0,8L12,-6M-12,8L0,22L12,8', 11) + line('M-12,-6L0,8L12,-6M-12,8L0,22L12,8', 5, JELLY.violet[0]),
  cracked: at(
    0,
    0,
    matte('M0,-24L22,-16C22,8 12,20 0,26C-12,20 -22,8 -22,-16Z', steel, { depth: 0.5, ink: 4.5 }) +
      crack('M4,-18L-6,-4L6,4L-3,16', 6),
  ),
  asleep: at(0, 0, emoji('zzz'), 0, 0.5),
  dizzy: shape(star(5, 14, 7), HONEY, { ink: 3.4 }),
  alarm:
    line('M0,-30V-8', 17) + oval(0, 10, 9, 9, INK) + line('M0,-30V-8', 9, '#FF6F63') + oval(0, 10, 4.6, 4.6, '#FF6F63'),
  heart: at(0, 0, emoji('red-heart'), 0, 0.4),
};

/** Marks on the ground, seen slightly from above only where they say so. */
function marks(): Pictures {
  // Shared by the four `area_` marks. Their boxes leave room for the strokes: the outer ring of
  // `area_zone` has radius 147 and width 7, so it reaches 150.5 inside a half box of 154. The two
  // square marks stretch, and their round corners must lie within the borders that don't: in
  // `area_frame` the corners end at 3 + 7 = 10 and 6 + 5 = 11, below the border of 14.
  const warning = '#FF4A5A';
  return {
    area_disc: centred(100, oval(0, 0, 50, 50, warning, { opacity: 0.42 })),
    // Drawn large, since warnings are shown at up to five times their base size.
    area_zone: centred(
      308,
      oval(0, 0, 150, 150, warning, { opacity: 0.24 }) +
        line(ovalPath(0, 0, 142, 142), 4, '#fff', 0.75) +
        line(ovalPath(0, 0, 147, 147), 7, warning),
    ),
    area_box: frame(
      48,
      48,
      clipped(roundedBox(0, 0, 48, 48, 8), shape('M0,0H48V48H0Z', warning, { opacity: 0.42 })),
      [12, 12, 12, 12],
    ),
    area_frame: frame(
      48,
      48,
      shape(roundedBox(3, 3, 42, 42, 7), warning, { opacity: 0.24 }) +
        line(roundedBox(6, 6, 36, 36, 5), 3, '#fff', 0.75) +
        line(roundedBox(3, 3, 42, 42, 7), 4.5, warning),
      [14, 14, 14, 14],
    ),
    range: centred(
      328,
      oval(0, 0, 162, 162, '#fff', { opacity: 0.08 }) + line(ovalPath(0, 0, 162, 162), 2.5, '#fff', 0.6),
    ),
    summon: part(
      line(ovalPath(0, 0, 62, 26), 6, '#E2C4FF') +
        line(ovalPath(0, 0, 44, 18), 4, '#fff') +
        [0, 60, 120, 180, 240, 300]
          .map((angle) =>
            oval(Math.cos((angle * Math.PI) / 180) * 53, Math.sin((angle * Math.PI) / 180) * 22, 5, 3.4, '#fff'),
          )
          .join(''),
    ),
    shadow: part(groundShadow(50, 14)),
  };
}

/**
 * Gives every drawing the origin as its anchor and no box, so its picture is as large as what is
 * drawn. Only for SVG texts; the results of `marks` are pictures already.
 */
const parts = (named: Record<string, Svg>): Pictures =>
  Object.fromEntries(Object.entries(named).map(([name, svg]) => [name, part(svg)]));

/** Things from the icon set that skills show. */
const PROPS = [
  'bell',
  'cloud',
  'cloud-with-lightning',
  'crescent-moon',
  'crown',
  'graduation-cap',
  'heart-on-fire',
  'kite',
  'leafy-green',
  'mirror',
  'nut-and-bolt',
  'pot-of-food',
  'rose',
  'running-shoe',
  'spiral-shell',
  'spoon',
  'steaming-bowl',
  'stopwatch',
  'sun',
  'hot-beverage',
  'teapot',
  'thong-sandal',
  'cup-with-straw',
  'water-wave',
] as const;

/**
 * On equal names the later table wins without a warning: a particle called `star` would be lost to
 * the one in `LIGHTS`. None of the four tables is annotated as a plain record, since
 * `EffectPicture` takes its names from the literal keys here.
 */
const drawings = { ...particles, ...states, ...BULLETS, ...LIGHTS };

/** What a look can show. */
export type EffectPicture = keyof typeof drawings | (typeof PROPS)[number] | 'area_disc' | 'area_zone' | 'summon';

/** Bullets, particles, states and marks of the fight, below "texture/effect". */
export function effectPictures(): Pictures {
  // The icon's own name becomes the picture's name, and the icon is shrunk to three quarters
  // around the origin. `Object.fromEntries` forgets which keys it was given, so `EffectPicture`
  // reads these names from `PROPS` instead; an icon added there reaches both.
  const props = Object.fromEntries(PROPS.map((name) => [name, at(0, 0, emoji(name), 0, 0.75)]));
  // Marks stay outside `parts`, which would drop their boxes and borders and treat a picture as
  // text. The bullet `bee` ends up as `texture/effect/bee`. The marks missing from
  // `EffectPicture`, such as `range` and `shadow`, are still produced here, but a look can't name
  // them.
  return below('texture/effect', { ...parts({ ...drawings, ...props }), ...marks() });
}
