import { jelly, matte } from '../../draw/materials.ts';
import { at, line, oval, ovalPath, type Svg, shape } from '../../draw/svg.ts';
import { INK, JELLY, MATTER } from '../../palette.ts';
import { band, dome } from './shapes.ts';

const { red, steel, cloth, gold, blue, purple } = MATTER;

// Hearth wears what a kitchen and a house have.

export const pot = (): Svg =>
  matte('M-34,-12L-70,-23C-77,-25 -80,-15 -73,-12L-36,-1Z', red, { depth: 0.5, ink: 4.5 }) +
  oval(-69, -17, 2.6, 2.6, INK) +
  matte('M-37,0C-38,-14 -34,-30 -27,-35C-14,-42 14,-42 27,-35C34,-30 38,-14 37,0C24,9 -24,9 -37,0Z', steel, {
    depth: 0.9,
    inside: line('M-20,-28Q-26,-20 -27,-8', 5, '#fff', 0.8),
  }) +
  matte('M-43,-6C-46,2 -42,5 -38,7C-22,15 22,15 38,7C42,5 46,2 43,-6C24,5 -24,5 -43,-6Z', steel, {
    depth: 0.5,
    ink: 4.5,
  }) +
  oval(0, -36, 6, 3.6, steel[1], { ink: 3.5 });

export const baker = (): Svg =>
  matte(
    'M-38,-8C-62,-16 -58,-50 -34,-50C-34,-72 -2,-78 10,-62C30,-74 58,-54 48,-34C56,-20 46,-10 36,-8C20,0 -20,0 -38,-8Z',
    cloth,
    {
      depth: 0.9,
      inside: line(
        'M-20,-46C-16,-34 -16,-24 -18,-14M8,-52C10,-36 8,-26 4,-14M30,-42C28,-32 24,-22 22,-14',
        3.4,
        cloth[1],
      ),
    },
  ) + band(red);

/** A crimped bottle cap, worn askew. */
export function bottleCap(): Svg {
  const crimps = 15;
  const point = (turn: number, radius: number, height: number) => {
    const angle = Math.PI - (turn / crimps) * Math.PI;
    return `${(Math.cos(angle) * radius).toFixed(1)},${(Math.sin(angle) * height + 2).toFixed(1)}`;
  };
  let path = 'M-41,2';
  for (let i = 0; i < crimps; i++) path += `Q${point(i + 0.5, 47, 19)} ${point(i + 1, 41, 13)}`;
  return at(
    0,
    0,
    matte(`${path}L34,-20C26,-32 -26,-32 -34,-20Z`, red, {
      depth: 0.8,
      inside: line('M-26,-16L-29,14M-14,-12L-15,20M0,-11V22M14,-12L15,20M26,-16L29,14', 2.5, red[1]),
    }) +
      matte(ovalPath(0, -20, 34, 11), red, { depth: 0.5, ink: 4.5 }) +
      shape('M0,-28L4,-22L13,-21L6,-17L8,-11L0,-14L-8,-11L-6,-17L-13,-21L-4,-22Z', '#FFE9A8'),
    -7,
  );
}

export const candle = (): Svg =>
  line('M-44,0C-62,-6 -64,13 -44,8', 10) +
  line('M-44,0C-62,-6 -64,13 -44,8', 4, gold[0]) +
  matte(ovalPath(0, -10, 46, 17), ['#E5A136', '#C77A28', '#E5A136'], { depth: 0.5 }) +
  shape('M2,-92C14,-78 16,-70 10,-61C6,-56 -6,-56 -9,-62C-14,-71 -4,-76 2,-92Z', '#FF9A3D', { ink: 4.5 }) +
  shape('M1,-78C8,-70 8,-64 4,-61C0,-59 -5,-61 -5,-65C-5,-70 0,-72 1,-78Z', '#FFF0A0') +
  line('M0,-58L0,-50', 4.5) +
  matte('M-22,-2L-20,-46C-14,-54 14,-54 20,-46L22,-2C12,6 -12,6 -22,-2Z', cloth, { depth: 0.8 }) +
  matte(
    'M-21,-46C-14,-54 14,-54 21,-46C23,-38 22,-28 18,-28C14,-28 14,-36 10,-36C5,-36 7,-18 1,-18C-5,-18 -3,-34 -8,-34C-13,-34 -12,-25 -17,-25C-22,-25 -23,-38 -21,-46Z',
    ['#FFFFFF', '#F0DDBA', '#FFFFFF'],
    { depth: 0.4, ink: 3.5 },
  ) +
  matte('M-46,-8C-50,2 -40,8 -30,11C-12,16 12,16 30,11C40,8 50,2 46,-8C28,3 -28,3 -46,-8Z', gold, { depth: 0.6 });

/** A slice of toast with a pat of butter for a crest. */
export const toast = (): Svg =>
  matte(
    'M-40,4L-37,-26C-50,-32 -48,-56 -26,-56C-14,-60 14,-60 26,-56C48,-56 50,-32 37,-26L40,4C24,14 -24,14 -40,4Z',
    ['#D98E4A', '#A5633A', '#F0B273'],
    {
      depth: 0.9,
      inside:
        shape(
          'M-32,0L-29,-28C-40,-34 -38,-48 -24,-48C-12,-52 12,-52 24,-48C38,-48 40,-34 29,-28L32,0C20,8 -20,8 -32,0Z',
          '#FFDFA3',
        ) +
        oval(-18, -12, 2.6, 2, '#E3B06C') +
        oval(20, -20, 3, 2.2, '#E3B06C') +
        oval(8, -2, 2.6, 2, '#E3B06C'),
    },
  ) +
  jelly(
    'M-17,-38L12,-46C18,-46 20,-42 18,-38L10,-24C8,-20 10,-12 5,-12C0,-12 2,-20 -3,-22L-15,-26C-20,-28 -20,-36 -17,-38Z',
    JELLY.honey,
    { depth: 0.4, ink: 4 },
  );

/** A brass bell; its clapper is lost. */
export const brassBell = (): Svg =>
  line('M0,-50V-60', 12) +
  line(ovalPath(0, -64, 9, 9), 12, INK) +
  line(ovalPath(0, -64, 9, 9), 4.5, gold[0]) +
  matte(
    'M-48,2C-40,-4 -36,-14 -33,-28C-28,-48 -16,-54 0,-54C16,-54 28,-48 33,-28C36,-14 40,-4 48,2C26,14 -26,14 -48,2Z',
    gold,
    {
      depth: 0.9,
      inside:
        line('M-20,-40C-26,-28 -28,-16 -32,-6', 5, '#fff', 0.8) + line('M14,-50L8,-38L18,-30L12,-18', 3.4, gold[1]),
    },
  ) +
  matte('M-50,-2C-24,12 24,12 50,-2L50,8C24,22 -24,22 -50,8Z', gold, { depth: 0.5, ink: 4.5 });

/** An open manual, the spine on top. */
export const book = (): Svg =>
  matte('M0,-40C-16,-42 -32,-36 -46,-10L-42,12C-28,4 -14,2 0,10C14,2 28,4 42,12L46,-10C32,-36 16,-42 0,-40Z', cloth, {
    depth: 0.8,
    inside: line(
      'M-46,-2C-28,-12 -14,-12 0,-4C14,-12 28,-12 46,-2M-44,5C-28,-4 -14,-4 0,4C14,-4 28,-4 44,5',
      2.6,
      cloth[1],
    ),
  }) +
  matte(
    'M0,-52C-22,-54 -40,-44 -60,-10L-46,-4C-34,-14 -14,-18 0,-12C14,-18 34,-14 46,-4L60,-10C40,-44 22,-54 0,-52Z',
    blue,
    { depth: 0.9 },
  ) +
  line('M0,-50V-14', 4, blue[1]) +
  matte('M14,-38L36,-30L32,-20L10,-27Z', gold, { depth: 0.4, ink: 3.6 });

/** A knitted tea cosy, warm from below. */
export const teaCosy = (): Svg =>
  matte(ovalPath(2, -48, 13, 12), cloth, { depth: 0.5, ink: 4.5 }) +
  dome(
    red,
    42,
    line('M-42,-12C-24,-2 24,-2 42,-12M-40,-24C-22,-14 22,-14 40,-24', 7, cloth[0]) +
      line('M-20,-40C-26,-24 -28,-10 -26,6M0,-42V8M20,-40C26,-24 28,-10 26,6', 2.6, red[1]),
  ) +
  matte('M-43,-6C-24,5 24,5 43,-6L44,6C24,18 -24,18 -44,6Z', cloth, {
    depth: 0.5,
    inside: line('M-32,-2V12M-20,2V16M-8,4V18M6,4V18M18,2V16M30,-2V12', 3, cloth[1]),
  });

/** A night cap that has fallen asleep itself. */
export const nightCap = (): Svg =>
  matte(
    'M-40,0C-42,-28 -24,-52 6,-58C30,-62 58,-50 64,-26C66,-16 62,-8 56,-8C52,-8 52,-16 48,-22C42,-30 36,-28 38,-16L40,0C24,10 -24,10 -40,0Z',
    purple,
    {
      depth: 0.9,
      inside: [
        [-16, -30],
        [14, -40],
        [14, -14],
        [42, -40],
      ]
        .map(([x, y]) =>
          shape(
            `M${x},${y - 6}L${x + 2},${y - 2}L${x + 6},${y}L${x + 2},${y + 2}L${x},${y + 6}L${x - 2},${y + 2}L${x - 6},${y}L${x - 2},${y - 2}Z`,
            '#FFEB9C',
          ),
        )
        .join(''),
    },
  ) +
  matte(ovalPath(57, -2, 11, 11), cloth, { depth: 0.5, ink: 4.5 }) +
  band(cloth, cloth[1]);

/** The first sunrise, as a crown. */
export const sunrise = (): Svg =>
  [-64, -38, -13, 13, 38, 64]
    .map((angle, i) =>
      at(0, -4, matte('M-8,-34L0,-62L8,-34Z', i % 2 ? MATTER.crystal : gold, { depth: 0.4, ink: 4.5 }), angle),
    )
    .join('') +
  jelly('M-40,2C-42,-26 -22,-42 0,-42C22,-42 42,-26 40,2C24,12 -24,12 -40,2Z', ['#FFD76A', '#FF9E6B', '#FFF6C4'], {
    depth: 0.9,
    inside: oval(-17, -22, 5, 9, '#fff', { opacity: 0.85, move: 'rotate(28 -17 -22)' }),
  }) +
  matte('M-46,-4C-24,10 24,10 46,-4L46,6C24,20 -24,20 -46,6Z', ['#FFB9DD', '#C98AE8', '#FFE3F1'], {
    depth: 0.5,
    ink: 4.5,
  });
