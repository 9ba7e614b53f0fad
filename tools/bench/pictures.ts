// What the battle looks like on either page: one atlas, drawn at the start, and how a fighter is put together from it.

/** The parts of a fighter, back to front: picture, place and how far it bobs; y grows downwards. */
export const PARTS = [
  { picture: 'shadow', x: 0, y: 34, bob: 1 },
  { picture: 'hand', x: -36, y: 8, bob: 4 },
  { picture: 'body', x: 0, y: 0, bob: 3 },
  { picture: 'eyes', x: 6, y: -8, bob: 4 },
  { picture: 'hat', x: 0, y: -36, bob: 5 },
  { picture: 'weapon', x: 40, y: 10, bob: 4 },
  { picture: 'hand', x: 34, y: 12, bob: 4 },
] as const;

/** The health bar above a fighter: its back and its fill, which shrinks towards the left. */
export const BAR = { y: -70, width: 64 };

export const DIGIT_WIDTH = 24;

/** Height of a part in a frame. */
export const bob = (frame: number, fighter: number, part: number): number =>
  PARTS[part].y + PARTS[part].bob * Math.sin(frame * 0.2 + fighter + part * 0.5);

const SHAPES = {
  floor: { rect: [0, 0, 128, 128], colour: '#3d5a45' },
  wall: { rect: [128, 0, 128, 128], colour: '#8a7a66' },
  shadow: { rect: [260, 4, 96, 36], colour: '#0006', round: true },
  body: { rect: [4, 132, 80, 80], colour: '#e8a33d', round: true },
  hand: { rect: [88, 132, 28, 28], colour: '#f2c48a', round: true },
  eyes: { rect: [120, 132, 44, 20], colour: '#222', round: true },
  hat: { rect: [168, 132, 80, 40], colour: '#a33a3a', round: true },
  weapon: { rect: [252, 132, 72, 20], colour: '#9aa7b5', round: true },
  bullet: { rect: [328, 132, 24, 24], colour: '#ffe66b', round: true },
  back: { rect: [356, 132, BAR.width, 10], colour: '#000a' },
  fill: { rect: [356, 146, BAR.width, 10], colour: '#5fd35f' },
} as const;

export type PictureName = keyof typeof SHAPES | `digit${number}`;

/** x, y, width and height of each picture in the atlas. */
export const FRAMES = Object.fromEntries([
  ...Object.entries(SHAPES).map(([name, { rect }]) => [name, rect]),
  ...Array.from({ length: 10 }, (_, digit) => [`digit${digit}`, [digit * DIGIT_WIDTH, 220, DIGIT_WIDTH, 32]]),
]) as Record<PictureName, [number, number, number, number]>;

export function drawAtlas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = 512;
  canvas.height = 256;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser draws no pictures.');
  for (const shape of Object.values(SHAPES)) {
    const [x, y, width, height] = shape.rect;
    context.fillStyle = shape.colour;
    context.beginPath();
    if ('round' in shape) context.ellipse(x + width / 2, y + height / 2, width / 2 - 1, height / 2 - 1, 0, 0, 7);
    else context.rect(x, y, width, height);
    context.fill();
  }
  context.fillStyle = '#fff';
  context.font = 'bold 30px sans-serif';
  context.textAlign = 'center';
  for (let digit = 0; digit < 10; digit++) {
    const [x, y, width] = FRAMES[`digit${digit}`];
    context.fillText(String(digit), x + width / 2, y + 27);
  }
  return canvas;
}
