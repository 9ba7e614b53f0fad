import { Align, Animation, at, type Child, type Clip, type NodeProps, Sprite } from '../../engine/index.ts';
import { Fill, Picture } from '../../screens/kit/index.ts';
import { AbovePanel } from './AbovePanel.ts';

/** How far a room reaches past the edges of the safe area, so that it also lies under notches. */
const BLEED = -200;
/** The floor goes on behind the panel and beside it, down to the lower edge of every window. */
const UNDER_PANEL = 1600;

/** A picture that repeats across the whole room. */
export const Band = ({ of, ...place }: NodeProps & { of: string }) => (
  <node {...place}>
    <Align left={0} right={0} />
    <Sprite frame={`texture/ui/${of}`} type="tiled" />
  </node>
);

interface RoomProps {
  /** Repeating pictures below "texture/ui/". */
  wall: string;
  floor: string;
  /** How much of the floor shows above the panel. */
  depth: number;
  /** What lies on the wall, behind the floor. */
  far?: Child;
  children?: Child;
}

/** The scene behind a screen's node "panel". Its children count from the middle of the line where wall and floor meet. */
export const Room = ({ wall, floor, depth, far, children }: RoomProps) => (
  <node name="room" anchorY={0}>
    <Align left={BLEED} right={BLEED} top={BLEED} bottom={0} safe />
    <AbovePanel panel={at('panel')} distance={depth} />
    <node>
      <Fill />
      <Sprite frame={`texture/ui/${wall}`} type="tiled" />
    </node>
    {far}
    <Band of={floor} anchorY={1} height={depth + UNDER_PANEL} />
    {children}
  </node>
);

const drifting = (way: number, seconds: number): Clip => ({
  seconds,
  tracks: {
    '': {
      x: [
        [0, 0],
        [seconds / 2, way],
        [seconds, 0],
      ],
    },
  },
});

/** Places and sizes of the clouds; the higher ones show only on tall screens. */
const CLOUDS = [
  { x: -250, y: 210, scale: 1.1 },
  { x: 230, y: 290, scale: 0.8 },
  { x: -90, y: 470, scale: 0.9 },
  { x: 250, y: 640, scale: 1.3 },
  { x: -240, y: 780, scale: 1 },
];

/** A room under the open sky, with hills on the horizon. */
export const Outdoors = ({
  floor = 'house/grass',
  far,
  ...room
}: Omit<RoomProps, 'wall' | 'floor'> & { floor?: string }) => (
  <Room
    wall="house/sky"
    floor={floor}
    {...room}
    far={
      <>
        {far}
        {CLOUDS.map((place, index) => (
          <Picture of="house/cloud" opacity={170} motion={drifting(index % 2 ? -50 : 50, 14 + 3 * index)} {...place} />
        ))}
        <Band of="house/hills" height={170} y={60} />
      </>
    }
  />
);

/** Rises, and fades on the way; `delay` is the part of the loop that it waits. */
export const rising = (x: number, y: number, seconds: number, delay: number): Clip => ({
  seconds,
  tracks: {
    '': {
      x: [
        [delay, 0],
        [delay + seconds / 2, x, 'quadOut'],
      ],
      y: [
        [delay, 0],
        [delay + seconds / 2, y, 'quadOut'],
      ],
      opacity: [
        [delay, 0],
        [delay + 0.05, 255],
        [delay + seconds / 2, 0, 'quadIn'],
      ],
    },
  },
});

const flicker: Clip = {
  seconds: 1.4,
  tracks: {
    '': {
      opacity: [
        [0, 70],
        [0.3, 120],
        [0.6, 85],
        [1, 135],
        [1.4, 70],
      ],
    },
  },
};

/** The flickering light of a fire or a brew; give it a tint. */
export const Glow = (place: NodeProps) => (
  <node opacity={70} {...place}>
    <Sprite frame="texture/effect/soft_light" />
    <Animation clips={{ flicker }} auto="flicker" />
  </node>
);
