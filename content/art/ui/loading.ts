import { groundShadow } from '../draw/materials.ts';
import { centred, frame, type Pictures } from '../draw/picture.ts';
import { at, clipped, oval, type Svg, scatter, shape } from '../draw/svg.ts';
import { bust } from '../heroes/pictures.ts';
import { oldTree, pine } from '../town/nature.ts';
import { storyOak, taproom } from '../town/places.ts';
import { lantern } from '../town/things.ts';
import { greatWick } from '../town/wick.ts';
import { forge, mint } from '../town/workshops.ts';
import { framePictures } from './frames.ts';
import { logo } from './logo.ts';
import { piecePictures } from './pieces.ts';

const WIDTH = 720;
/** Taller than the canvas, for long phones. */
const HEIGHT = 1560;
const GROUND = 1120;
/** From here down the picture is dark, for the tip, the bar and the buttons. */
const FOOT = 1256;

/** Wickhaven at night; every phone shows the lower part of the picture. */
function nightTown(): Svg {
  let stars = '';
  for (let i = 0; i < 46; i++) {
    const size = 1.5 + scatter(i, 3) * 2.5;
    stars += oval(scatter(i, 1) * WIDTH, scatter(i, 2) * 680, size, size, '#FFF1C9', {
      opacity: 0.35 + scatter(i, 4) * 0.6,
    });
  }
  const hill = (y: number, height: number, colour: string) =>
    shape(
      `M-20,${y}C120,${y - height} 240,${y - height} 360,${y - height * 0.3}C500,${y - height * 1.2} 620,${y - height} 760,${y - height * 0.2}V${HEIGHT}H-20Z`,
      colour,
    );
  const town =
    oval(360, 1040, 780, 700, '#33235D') +
    oval(360, 1020, 600, 520, '#412B70') +
    oval(360, 990, 440, 380, '#573583') +
    oval(360, 960, 300, 265, '#7A4690') +
    oval(360, 930, 190, 175, '#B8658F') +
    hill(900, 90, '#3B3F7A') +
    hill(960, 60, '#35507A') +
    at(80, 980, pine(), 0, 0.9) +
    at(654, 984, pine(), 0, 1.05) +
    at(150, 1010, forge().svg, 0, 0.62) +
    at(590, 1010, taproom().svg, 0, 0.62) +
    hill(1060, 40, '#3F7A68') +
    at(34, 1110, oldTree(), 0, 1.1) +
    at(690, 1110, storyOak().svg, 0, 0.62) +
    at(360, 1086, greatWick(5).svg, 0, 0.98) +
    hill(GROUND + 40, 30, '#4C8F5E') +
    at(96, 1196, mint().svg, 0, 0.56) +
    at(640, 1200, lantern().svg, 0, 1.1) +
    shape('M170,1400C230,1300 300,1230 325,1146H395C420,1230 490,1300 550,1400Z', '#C9A97E') +
    at(228, 1262, groundShadow(46, 12) + bust('marrow', 'happy'), 0, 1.1) +
    at(500, 1262, groundShadow(46, 12) + bust('sprout'), 0, 1.1) +
    at(364, 1290, groundShadow(46, 12) + bust('pip', 'happy'), 0, 1.3);
  return (
    shape(`M0,0H${WIDTH}V${HEIGHT}H0Z`, '#2A1C4E') +
    at(0, -60, town) +
    stars +
    bushes(FOOT - 22, '#274A52', 5) +
    bushes(FOOT + 14, '#1E1433', 6)
  );
}

/** A row of dark bushes, and the ground in front of them down to the picture's edge. */
function bushes(top: number, colour: string, seed: number): Svg {
  let svg = shape(`M0,${top + 30}H${WIDTH}V${HEIGHT}H0Z`, colour);
  for (let x = -10; x < WIDTH + 40; x += 62) {
    const size = 38 + scatter(x, seed) * 20;
    // They rise towards the sides, and leave the view of the heroes free.
    const rise = (Math.abs(x - WIDTH / 2) / (WIDTH / 2)) ** 2 * 44;
    svg += oval(x, top + 44 - rise / 2, size, size * 0.7 + rise, colour);
  }
  return svg;
}

/** Parts of the interface that the loading screen needs, too. */
const SHARED = [
  'panel',
  'card',
  'well',
  'title',
  'toast',
  'button_honey',
  'button_sky',
  'bar',
  'bar_fill_honey',
  'close',
  'spinner',
];

/** The few pictures of the first screens, in a bundle of their own so that they show at once. */
export function loadingPictures(): Pictures {
  const all = { ...framePictures(), ...piecePictures() };
  return {
    ...Object.fromEntries(SHARED.map((name) => [`texture/ui/${name}`, all[name]])),
    'texture/firefly': centred(
      40,
      oval(0, 0, 18, 18, '#FFD27A', { opacity: 0.2 }) +
        oval(0, 0, 10, 10, '#FFD27A', { opacity: 0.4 }) +
        oval(0, 0, 5, 5, '#FFF1A3'),
    ),
    'texture/logo': centred(480, logo()),
  };
}

export const loadingScene = (): Pictures => ({
  'texture/background': frame(WIDTH, HEIGHT, clipped(`M0,0H${WIDTH}V${HEIGHT}H0Z`, nightTown())),
});
