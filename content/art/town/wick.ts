/*
 * Draws one house, a caged lantern on stone steps, whose flame and number of candles grow with the
 * stage it is given. The parts are built as SVG strings first and then joined from back to front,
 * since later shapes cover earlier ones. What does not change with the light goes to house as a
 * string, while the globe and what is painted over it come from a function of glass.
 */
import { groundShadow, matte } from '../draw/materials.ts';
import { at, clipped, line, oval, ovalPath, type Svg, shape } from '../draw/svg.ts';
import { MATTER } from '../palette.ts';
import { type House, house } from './house.ts';
import { candleFlame } from './places.ts';

const { gold, stone, cloth } = MATTER;
const GLOBE = 'M-68,-78C-94,-124 -84,-214 0,-222C84,-214 94,-124 68,-78Z';

const candle = (x: number, y: number, size: number): Svg =>
  at(x, y, matte('M-13,0V-34C-8,-40 8,-40 13,-34V0C6,5 -6,5 -13,0Z', cloth, { depth: 0.5, ink: 4.5 }), 0, size);

/**
 * The Great Wick, the lantern that all gloobs fell from. Each of its five stages adds candles and gold, and a larger
 * flame.
 */
export function greatWick(stage: number): House {
  const size = 0.9 + stage * 0.22;
  const steps =
    matte('M-128,-16C-80,0 80,0 128,-16V2C80,20 -80,20 -128,2Z', stone, {
      depth: 1.1,
      inside: line('M-70,-6V14M-10,-2V18M54,-4V16', 3.6, stone[1]),
    }) + matte(ovalPath(0, -20, 128, 24), stone, { depth: 1.1 });
  const foot = matte('M-62,-58C-40,-50 40,-50 62,-58L84,-20C40,-6 -40,-6 -84,-20Z', stage > 2 ? gold : stone, {
    depth: 1.1,
  });
  const ring = matte('M-84,-86C-40,-72 40,-72 84,-86V-62C40,-46 -40,-46 -84,-62Z', gold, { depth: 0.9 });
  const roof =
    matte('M-92,-206C-70,-234 -34,-250 0,-252C34,-250 70,-234 92,-206C50,-190 -50,-190 -92,-206Z', gold, {
      depth: 1.3,
      inside: line('M-38,-244C-50,-230 -54,-214 -54,-200M38,-244C50,-230 54,-214 54,-200', 4, gold[1]),
    }) +
    line('M0,-254V-262', 8) +
    line(ovalPath(0, -276, 14, 14), 14, '#2B1D40') +
    line(ovalPath(0, -276, 14, 14), 6, gold[0]);
  const places = [
    [-104, -18],
    [104, -18],
    [-62, -4],
    [62, -4],
  ];
  // Stage 1 has no candle, stage 3 has the two at the outer ends and stage 5 has all four.
  // Math.max keeps stage 0 at none, where slice(0, -1) would return three. The outer pair stands
  // first in the list, so the nearer candles are painted over it.
  const candles = places.slice(0, Math.max(0, stage - 1));
  const bars =
    line('M-38,-92C-52,-130 -50,-190 -30,-220M38,-92C52,-130 50,-190 30,-220', 11) +
    line('M-38,-92C-52,-130 -50,-190 -30,-220M38,-92C52,-130 50,-190 30,-220', 4, gold[0]);
  const wick = matte('M-22,-88V-122C-12,-130 12,-130 22,-122V-88C10,-80 -10,-80 -22,-88Z', cloth, { depth: 0.7 });
  // The outline of GLOBE is drawn after the clipped group, because a clip along the same path
  // would cut away the outer half of the stroke. Each small flame sits 38 above the foot of its
  // candle, just over a wax top of about 35 at size 0.9.
  return house(
    groundShadow(146, 34, 0, 2) + steps + foot + candles.map(([x, y]) => candle(x, y, 0.9)).join(''),
    (glass) =>
      clipped(
        GLOBE,
        shape(GLOBE, glass === 'lit' ? '#FFD76A' : '#5B4C74') +
          (glass === 'lit'
            ? oval(0, -150, 62, 60, '#FFEB9C') + oval(0, -146, 42, 42, '#FFF8D8')
            : oval(0, -150, 62, 60, '#6B5B86')) +
          oval(-52, -170, 8, 22, '#fff', { opacity: glass === 'lit' ? 0.9 : 0.4, move: 'rotate(14 -52 -170)' }),
      ) +
      line(GLOBE, 6) +
      wick +
      (glass === 'lit'
        ? candleFlame(0, -132, glass, size)
        : line('M0,-124V-136', 5) + line('M0,-140q-8,-8 0,-16t0,-16', 4, '#AB99BF')) +
      bars +
      ring +
      roof +
      candles.map(([x, y]) => candleFlame(x, y - 38, glass, 0.8)).join(''),
  );
}
