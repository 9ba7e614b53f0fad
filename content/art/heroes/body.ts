import { groundShadow, jelly } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { line, oval, type Svg, shape } from '../draw/svg.ts';
import { INK, JELLY, type Tones } from '../palette.ts';
import type { Mood } from '../rigs.ts';

/** The body all gloobs share, standing on its origin. */
export const BODY = 'M-45,-29C-45,-60 -27,-82 0,-82C27,-82 45,-60 45,-29C45,-9 29,0 0,0C-29,0 -45,-9 -45,-29Z';
const HAND = 'M-11,-1C-11,-8 -6,-11 0,-11C7,-11 11,-7 11,0C11,7 7,10 0,10C-7,10 -11,6 -11,-1Z';

export const body = (tones: Tones): Svg =>
  jelly(BODY, tones, { inside: oval(-32, -42, 4.5, 8.5, '#fff', { opacity: 0.8, move: 'rotate(16 -32 -42)' }) });

export const hand = (tones: Tones): Svg => jelly(HAND, tones, { depth: 0.42, ink: 4.5 });

const CHEEKS = oval(-27, 17, 6.5, 4, '#E8405E', { opacity: 0.38 }) + oval(28, 17, 5, 4, '#E8405E', { opacity: 0.38 });
const MOUTH = '#8E2245';

const eye = (x: number, width: number, height: number): Svg =>
  oval(x, 0, width, height, '#fff', { ink: 3.5 }) +
  oval(x + 3, 2, width * 0.6, height * 0.66, INK) +
  oval(x + 3 - width * 0.2, 1 - height * 0.26, width * 0.26, height * 0.24, '#fff') +
  oval(x + 3 + width * 0.24, 1 + height * 0.36, width * 0.13, height * 0.12, '#fff', { opacity: 0.9 });
const OPEN = eye(-14, 12.5, 16) + eye(15, 11, 15);

const FACES: Record<Mood, Svg> = {
  open: OPEN + line('M-3,20Q2,25 7,20', 3.5),
  blink: line('M-22,1Q-13,7 -4,1', 5) + line('M8,1Q16,7 24,1', 5) + line('M-1,16Q3,19 7,16', 3.5),
  fight:
    OPEN +
    line('M-28,-20L-4,-11', 6.5) +
    line('M28,-19L7,-11', 6.5) +
    shape('M-5,20Q2,16 9,19Q8,27 2,27Q-4,27 -5,20Z', MOUTH, { ink: 3 }),
  hurt:
    line('M-20,-8L-6,0L-20,8', 5) +
    line('M24,-8L11,0L24,8', 5) +
    shape('M-2,15C0,11 7,11 9,15C10,20 -3,20 -2,15Z', MOUTH, { ink: 3 }),
  happy:
    line('M-24,4Q-14,-11 -4,4', 5.5) +
    line('M7,4Q16,-10 25,4', 5.5) +
    shape('M-7,13Q2,16 11,12Q11,26 2,26Q-6,26 -7,13Z', MOUTH, { ink: 3 }),
};

export const face = (mood: Mood): Svg => FACES[mood] + CHEEKS;

/** What gloobs share: bodies and hands of every colour, and the faces. */
export function bodyPictures(): Pictures {
  const pictures: Pictures = { shadow: part(groundShadow(46, 12)) };
  for (const [colour, tones] of Object.entries(JELLY)) {
    pictures[`body_${colour}`] = part(body(tones));
    pictures[`hand_${colour}`] = part(hand(tones));
  }
  for (const mood of Object.keys(FACES) as Mood[]) pictures[`eyes_${mood}`] = part(face(mood));
  return below('texture/role/gloob', pictures);
}
