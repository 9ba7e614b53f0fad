// The three halls. Their origin is the middle of the front edge; the couriers' belt runs there.
import { EFFECT_LOOKS } from '../../../content/art/looks/effects.ts';
import { EMBER, JELLY } from '../../../content/art/palette.ts';
import { GLOOBS } from '../../../content/art/rigs.ts';
import { GD } from '../../base/define/GD.ts';
import { screenEffect } from '../../battle/effects/lookNodes.tsx';
import { distance } from '../../battle/fighters/geometry.ts';
import { Align, Animation, at, type Child, type Clip, degrees, Prefab, Shape, Sprite } from '../../engine/index.ts';
import { colour, Icon, part } from '../../screens/kit/index.ts';
import { Keeper } from '../house/Keeper.ts';
import { Band, Glow, rising } from '../house/Room.tsx';
import { BELT_SPEED, CptWorkHouse } from './CptWorkHouse.ts';
import { Piece, pictureOf, turning } from './pieces.tsx';
import { LINE_COUNT, lineY, PLACE_COUNT } from './rules.ts';

/** How far floor and wall reach past the hall, for tall screens and for a pull beyond the end. */
const BLEED = 1200;
/**
 * Also the amount by which each stretch of a trail is lengthened, so that its round ends overlap
 * at the bends.
 */
const TRAIL_WIDTH = 34;
/**
 * `length` is that of one side and holds 30 links. `link` is the distance after which the belt's
 * picture has to repeat, since `rolling` starts over after moving that far.
 */
const BELT = { y: 168, height: 52, length: 1440, link: 48 };

/**
 * What a hall has of its own beyond its pictures. `Hall` picks floor, wall, rug and stock by the
 * workshop's number.
 */
interface Look {
  trail: number;
  /** What stands at the back wall, counted from the middle of its foot. */
  scenery: Child;
}

/**
 * Starts and ends at the same angle, so that it can repeat without a jump. A negative angle begins
 * at the other side: the lanterns at -220 and 220 pass about -3.1 and 3.1 and swing as mirror
 * images.
 */
const swaying = (angle: number, seconds: number): Clip => ({
  seconds,
  tracks: {
    '': {
      angle: [
        [0, -angle],
        [seconds / 2, angle],
        [seconds, -angle],
      ],
    },
  },
});

/**
 * The flue starts at 280 and is `BLEED` high, so that it doesn't end in sight on a tall screen.
 * The sparks have opacity 0 of their own and stay unseen until their motion shows them.
 */
const forge = (): Look => ({
  trail: 0xa9775b,
  scenery: (
    <>
      <Piece of="cog_copper" x={228} y={168} motion={turning(14)} />
      <Piece of="cog_steel" x={322} y={104} motion={turning(-9)} />
      <Piece of="tool_rack" x={-250} y={196} />
      <node anchorY={0} y={280} width={96} height={BLEED}>
        <Sprite frame={pictureOf('flue')} type="tiled" />
      </node>
      <Piece of="hearth" y={-6} />
      <Glow y={50} scale={2.2} tint={colour(EMBER.glow)} />
      {[-40, 26, -8, 44].map((x, index) => (
        <Piece of="spark" x={x} y={80} opacity={0} scale={0.7} motion={rising(x / 2, 90, 2.4, 0.3 * index)} />
      ))}
      <Piece of="coal_bucket" x={186} y={-16} />
      <node x={-200} y={-24}>
        <Keeper hero={GLOOBS.tinker.id} workSeconds={4} />
      </node>
    </>
  ),
});

/**
 * The portraits swing in opposite directions and take 5 and 6 seconds, so they fall into the same
 * pattern again only every 30 seconds. The keeper stands on the right and is mirrored.
 */
const studio = (): Look => ({
  trail: 0xe2b67f,
  scenery: (
    <>
      <Piece of="window" y={58} />
      <Piece of="portrait_0" x={-250} y={222} motion={swaying(2, 5)} />
      <Piece of="portrait_1" x={246} y={226} motion={swaying(-2.5, 6)} />
      <Piece of="pencil_jar" x={-168} y={-14} />
      <Piece of="stock_1" x={296} y={-14} />
      <node x={170} y={-24} scaleX={-1}>
        <Keeper hero={GLOOBS.mirelle.id} workSeconds={5} />
      </node>
    </>
  ),
});

/**
 * The bubbles are shifted by 20 to the left, to between -50 and -6, which keeps them above the
 * still and within its glow.
 */
const laboratory = (): Look => ({
  trail: 0x7871b4,
  scenery: (
    <>
      <Piece of="moon_window" x={250} y={150} scale={0.9} />
      <Piece of="potions" x={-248} y={150} />
      <Glow x={-30} y={80} scale={3} tint={colour(JELLY.leaf[0])} />
      <Piece of="still" x={-10} y={-18} />
      {[-30, 6, -18, 14].map((x, index) => (
        <Piece of="bubble" x={x - 20} y={50} opacity={0} motion={rising(-x / 2, 70, 2.8, 0.35 * index)} />
      ))}
      <Piece of="books" x={290} y={-18} scale={0.85} />
      <node x={-200} y={-24}>
        <Keeper hero={GLOOBS.professor_hum.id} workSeconds={4} />
      </node>
    </>
  ),
});

/** The rug of each line is as long as its places need. */
const RUG_WIDTHS = [280, 570, 800, 570, 800, 280];

/** What lies about beside each line, where no courier walks. */
const CLUTTER: readonly (readonly (readonly [picture: string, x: number, y: number])[])[] = [
  [
    ['stock', -304, -130],
    ['barrel', 314, -20],
  ],
  [['stock', 308, 50]],
  [],
  [['barrel', 314, 30]],
  [],
  [
    ['barrel', -296, 10],
    ['stock', -214, -10],
    ['stock', 262, 0],
  ],
];

/** The worn way from a place to the belt. */
function Trail({ place, color }: { place: number; color: number }) {
  // The way starts 50 below the place's own position. The points are copied, since the places and
  // locks are positioned from the same `GD.WorkPlacePos` and must not move along.
  const points = [GD.WorkPlacePos[place], ...GD.postPath[place]].map(({ x, y }, index) => ({
    x,
    y: index === 0 ? y - 50 : y,
  }));
  // `Hall` looks the trail up by this name. A way of n points gives n - 1 stretches.
  return (
    <node name={`uline${place}`}>
      {points.slice(1).map((to, index) => {
        // `index` counts in the shortened list, so in `points` it denotes the point before `to`.
        const from = points[index];
        const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
        // A stretch straight down, from (0, 100) to (0, 0), gives -90.
        const angle = degrees(Math.atan2(to.y - from.y, to.x - from.x));
        // Half the trail's width is added at each end, which puts the centre of the round end on
        // the point itself: a distance of 100 becomes 134 wide.
        return (
          <node {...middle} width={distance(from, to) + TRAIL_WIDTH} height={TRAIL_WIDTH} angle={angle}>
            <Shape color={color} radius={TRAIL_WIDTH / 2} />
          </node>
        );
      })}
    </node>
  );
}

/**
 * Moves one link in the time that `BELT_SPEED` needs for it. It has to be linear, or the belt
 * would slow down and speed up at each link. One clip serves both belts, because the second is
 * mirrored and so runs inwards too.
 */
const rolling: Clip = {
  seconds: BELT.link / BELT_SPEED,
  tracks: {
    '': {
      x: [
        [0, 0],
        [BELT.link / BELT_SPEED, BELT.link, 'linear'],
      ],
    },
  },
};

/** Two belts that run from the sides into the chest. */
const Belt = () => (
  <node name="belt" y={BELT.y}>
    {[1, -1].map((side) => (
      <node scaleX={side}>
        <node x={-BELT.link} anchorX={1} width={BELT.length} height={BELT.height}>
          <Sprite frame={pictureOf('belt')} type="tiled" />
          <Animation clips={{ rolling }} auto="rolling" />
        </node>
      </node>
    ))}
    <node name="coins" y={24}>
      <Icon name="coin" of="gloo_coin" size={40} active={false} />
    </node>
    <Piece name="chest" of="chest" y={-44} />
  </node>
);

/**
 * Counts from 0: 3 gives 0, 1, 2.
 */
const upTo = (count: number): number[] => Array.from({ length: count }, (_, index) => index);

/**
 * Lines and trails are collected in the order of their numbers, so an index in the component's
 * lists is the number of the line or place. The line nodes come from `CLUTTER`, which therefore
 * needs an entry for each line, even an empty one, and `RUG_WIDTHS` a width to match. The floor
 * reaches one line beyond the last, because the lock for the next factory level lies at
 * `lineY(LINE_COUNT)`.
 */
const Hall = ({ workshop, trail, scenery }: Look & { workshop: number }) => (
  <node name="hall" anchorY={0}>
    <Align left={0} right={0} />
    <CptWorkHouse
      workplace={at('workplace')}
      poster={at('poster')}
      lines={upTo(LINE_COUNT).map((line) => at(`line${line}`))}
      trails={upTo(PLACE_COUNT).map((place) => at(`uline${place}`))}
      wall={at('wall')}
      coin={at('coin')}
      chest={at('chest')}
      openEffect={screenEffect('EftWorkshopOpen', EFFECT_LOOKS.eft_building)}
    />
    <Band of={`workshop/floor_${workshop}`} anchorY={0} y={-BLEED} height={BLEED + lineY(LINE_COUNT + 1)} />
    <node name="wall">
      <Align left={0} right={0} />
      <Band of={`workshop/wall_${workshop}`} anchorY={0} height={BLEED} />
      <Band of="workshop/skirting" height={48} />
      <Band of="workshop/bunting" y={400} height={80} />
      {[-220, 220].map((x) => (
        <Piece of="lantern" x={x} y={640} motion={swaying(x / 70, 4)} />
      ))}
      <Band of="workshop/beam" y={650} height={40} />
      {scenery}
    </node>
    <node name="workplace">
      <Align left={0} right={0} />
      {upTo(PLACE_COUNT).map((place) => (
        <Trail place={place} color={trail} />
      ))}
      {CLUTTER.map((things, line) => (
        <node name={`line${line}`} y={lineY(line)}>
          <node y={-18} x={-20} width={RUG_WIDTHS[line]} height={92}>
            <Sprite frame={pictureOf(`rug_${workshop}`)} type="sliced" />
          </node>
          {things.map(([picture, x, y]) => (
            <Piece of={picture === 'stock' ? `stock_${workshop}` : picture} x={x} y={y} />
          ))}
        </node>
      ))}
    </node>
    <node name="poster" />
    <Belt />
  </node>
);

/**
 * The position in this list is the workshop's number and selects the prefab's path and the
 * pictures, so a new order would pair the sceneries with the wrong floors and walls. `look()` is
 * called inside the prefab's function, so the scenery is made along with the hall's other nodes
 * and not when the module loads.
 */
export const HALLS = [forge, studio, laboratory].map((look, workshop) =>
  part(
    CptWorkHouse,
    new Prefab('game', `prefab/ui/part/CptWorkHouse${workshop}`, () => <Hall workshop={workshop} {...look()} />),
  ),
);
