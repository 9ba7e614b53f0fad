import { groundShadow, matte } from '../draw/materials.ts';
import { below, frame, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, roundedBox, type Svg, scatter, shape } from '../draw/svg.ts';
import { decorOf } from '../ground/decor.ts';
import { GROUND } from '../ground/themes.ts';
import { GROUND_THEMES } from '../ground/tiles.ts';
import { JELLY, MATTER, WORLD } from '../palette.ts';
import { campFire, campFlame, chestOpen, homeGate, lantern, signpost, tent } from '../town/things.ts';
import { bossFigure, cloud } from './islands.ts';

const WIDTH = 620;
const HEIGHT = 280;
const NIGHT = '#3B2F7A';
const MOONLIGHT = JELLY.honey[2];

/** A picture as wide as a panel's content, in a round frame. */
function scene(sky: string, svg: Svg) {
  const outline = roundedBox(3, 3, WIDTH - 6, HEIGHT - 6, 26);
  return frame(WIDTH, HEIGHT, clipped(outline, shape(outline, sky) + svg) + line(outline, 5));
}

const star = (x: number, y: number, size: number): Svg =>
  at(x, y, shape('M0,-10Q2,-2 10,0Q2,2 0,10Q-2,2 -10,0Q-2,-2 0,-10Z', MOONLIGHT), 0, size);

export const stars = (width: number, height: number, count: number): Svg =>
  Array.from({ length: count }, (_, i) =>
    star(((i + 0.5) * width) / count, 16 + scatter(i, 3) * height, 0.5 + 0.7 * scatter(i, 7)),
  ).join('');

export const moon: Svg = matte('M10,-40A41,41 0 1 0 40,14A33,33 0 0 1 10,-40Z', MATTER.gold, { depth: 0.7 });

const FAR_HILLS = 'M0,150C60,90 150,96 210,140C280,84 390,88 450,136C510,96 580,104 620,130V280H0Z';
const MEADOW = 'M0,176C140,140 420,142 620,172V280H0Z';

function worldView(world: number) {
  const theme = GROUND_THEMES[world];
  const { grass, edge, path, water, growth } = GROUND[theme];
  const { tree, broad_tree: old_tree, tall_tree: pine, bush, rock, mushroom, wonder } = decorOf(theme);
  const [base, , light] = WORLD[world];
  const road =
    'M170,290C200,240 330,226 300,196C286,182 310,166 330,150H356C350,170 344,178 366,194C420,232 330,250 340,290Z';
  return scene(
    light,
    oval(250, 70, 42, 42, '#fff', { opacity: 0.75 }) +
      at(110, 56, cloud, 0, 0.7) +
      at(380, 44, cloud, 0, 0.5) +
      shape(FAR_HILLS, base, { opacity: 0.6 }) +
      shape(MEADOW, grass[0]) +
      line('M0,176C140,140 420,142 620,172', 6, edge) +
      clipped(MEADOW, shape(road, path[0]) + line(road, 5, path[1])) +
      oval(70, 268, 96, 30, water[1]) +
      oval(70, 272, 90, 26, water[0]) +
      line('M50,262h34M100,270h22', 4, water[2]) +
      line('M196,214q2,-9 -2,-13M205,214q0,-12 1,-17M400,262q2,-9 -2,-13M409,262q0,-12 1,-17', 4, growth[0]) +
      at(270, 164, pine, 0, 0.42) +
      at(400, 164, tree, 0, 0.4) +
      at(596, 186, pine, 0, 0.75) +
      at(62, 208, old_tree, 0, 0.85) +
      at(186, 192, wonder, 0, 0.8) +
      at(130, 228, mushroom, 0, 0.6) +
      at(492, 246, groundShadow(84, 18) + bossFigure(world, 0.66)) +
      at(596, 274, bush, 0, 0.7) +
      at(390, 280, rock, 0, 0.45),
  );
}

function burrow() {
  const { tree, tall_tree: pine, bush, rock } = decorOf('burrow');
  const { grass, edge, path } = GROUND.burrow;
  const tunnel = (size: number, colour: string) => oval(310, 190, 190 * size, 170 * size, colour);
  return scene(
    '#574058',
    tunnel(1, '#47334E') +
      tunnel(0.75, '#382842') +
      tunnel(0.5, '#2A1D38') +
      line(
        'M70,0q14,30 -4,58M120,0q-10,22 6,38M500,0q16,26 -2,50M556,0q-12,36 8,66M220,0q8,14 -2,24M400,0q-8,14 2,26',
        8,
        MATTER.darkWood[0],
      ) +
      shape('M0,196C160,176 460,176 620,196V280H0Z', grass[0]) +
      line('M0,196C160,176 460,176 620,196', 6, edge) +
      shape('M262,184H358L470,280H150Z', path[0], { opacity: 0.8 }) +
      at(70, 210, pine, 0, 0.85) +
      at(548, 208, tree, 0, 0.85) +
      at(150, 222, bush, 0, 0.7) +
      at(36, 276, rock, 0, 0.6) +
      at(540, 262, chestOpen(), 0, 0.75),
  );
}

function nightMeadow(things: Svg) {
  const { tall_tree: pine, tree } = decorOf('hearthwold');
  return scene(
    NIGHT,
    stars(WIDTH, 90, 13) +
      at(300, 60, moon, 0, 0.75) +
      shape(FAR_HILLS, '#4B4396') +
      shape(MEADOW, '#4E9A66') +
      at(30, 196, pine, 0, 0.8) +
      at(104, 176, tree, 0, 0.5) +
      at(600, 190, pine, 0, 0.7) +
      things,
  );
}

export const lightOnGround = (x: number, y: number): Svg =>
  oval(x, y, 230, 54, MOONLIGHT, { opacity: 0.18 }) + oval(x, y, 130, 32, MOONLIGHT, { opacity: 0.22 });

/** The scenes of mazes and camps, and the trimmings of a run's result. */
export const travelPictures = (): Pictures =>
  below('texture/ui/travel', {
    burrow: burrow(),
    camp: nightMeadow(lightOnGround(380, 236) + at(510, 214, tent(), 0, 1.05) + at(400, 250, campFire() + campFlame())),
    way_home: nightMeadow(
      shape('M0,226C200,216 380,224 480,204H560C480,262 240,272 0,270Z', '#B79F86') +
        lightOnGround(510, 220) +
        at(520, 216, homeGate().svg, 0, 0.85) +
        at(410, 206, lantern().svg, 0, 0.7) +
        at(590, 276, signpost(), 0, 0.7),
    ),
    podium: part(
      matte(ovalPath(0, 22, 290, 56), MATTER.gold, { depth: 1.2 }) +
        matte(ovalPath(0, 0, 290, 54), MATTER.cloth, { depth: 1.2 }) +
        oval(0, -2, 250, 38, MATTER.cloth[1], { opacity: 0.7 }),
    ),
    night: part(
      at(-300, -70, stars(600, 110, 9)) + at(200, -20, moon) + at(-170, 10, `<g opacity="0.25">${cloud}</g>`),
    ),
  });

/** A wide view of each world with its boss. */
export const worldPictures = (): Pictures =>
  below('texture/ui/travel', Object.fromEntries(WORLD.map((_, world) => [`world${world}`, worldView(world)])));
