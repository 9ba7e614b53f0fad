import { INTERFACE, JELLY } from '../../../content/art/palette.ts';
import { Animation, type Clip, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { colour } from './style.ts';

const RAYS = 12;
/** Beyond the corners of any screen. */
const REACH = 2000;
const half = REACH * Math.tan(Math.PI / RAYS / 2);

const turn: Clip = {
  seconds: 60,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [60, -360, 'linear'],
      ],
    },
  },
};

/** Light that turns slowly behind something special. */
export const Rays = (place: NodeProps) => (
  <node name="rays" opacity={80} {...place}>
    <Animation clips={{ turn }} auto="turn" />
    {Array.from({ length: RAYS }, (_, i) => (
      <node angle={(i * 360) / RAYS}>
        <Shape
          color={colour(INTERFACE.frame)}
          points={[
            { x: 0, y: 0 },
            { x: half, y: REACH },
            { x: -half, y: REACH },
          ]}
        />
      </node>
    ))}
  </node>
);

const COLOURS = [JELLY.honey, JELLY.sky, JELLY.coral, JELLY.leaf, JELLY.pink, JELLY.teal];
const SCRAPS = 18;
const FALL = 1750;
const SECONDS = 12;

/** Each scrap falls all the way and begins again; `share` is how far it has come at first. */
const falling = (share: number): Clip['tracks'][string] => ({
  y: [
    [0, -FALL * share],
    [SECONDS * (1 - share), -FALL, 'linear'],
    [SECONDS * (1 - share), 0],
    [SECONDS, -FALL * share, 'linear'],
  ],
  angle: [
    [0, 0],
    [SECONDS, share > 0.5 ? 1440 : -1440, 'linear'],
  ],
});

const scraps = Array.from({ length: SCRAPS }, (_, i) => ({
  name: `scrap${i}`,
  x: (((i * 0.618) % 1) - 0.5) * 700,
  share: (i * 0.382 + 0.1) % 1,
}));
const fall: Clip = {
  seconds: SECONDS,
  tracks: Object.fromEntries(scraps.map(({ name, share }) => [name, falling(share)])),
};

/** Scraps of paper that fall from here past the lower edge of the screen. */
export const Confetti = (place: NodeProps) => (
  <node name="confetti" {...place}>
    <Animation clips={{ fall }} auto="fall" />
    {scraps.map(({ name, x }, i) => (
      <node name={name} x={x} width={22} height={14}>
        <Shape color={colour(COLOURS[i % COLOURS.length][0])} radius={3} line={3.5} />
      </node>
    ))}
  </node>
);

const spin: Clip = {
  seconds: 20,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [20, -360, 'linear'],
      ],
    },
  },
};

/** Turning rays behind a hero or a reward; `tint` colours them. */
export const Glow = ({ size, ...place }: NodeProps & { size: number }) => (
  <node name="glow" width={size} height={size} opacity={170} {...place}>
    <Sprite frame="texture/ui/room/burst" sizeMode="custom" />
    <Animation clips={{ spin }} auto="spin" />
  </node>
);
