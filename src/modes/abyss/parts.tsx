// What the screens of the Deep are built of.
import { DEEP } from '../../../content/art/palette.ts';
import { Animation, at, type Clip, Label, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, colour, Fill, GAP, GOOD, Heading, Icon, Row, Small, Well } from '../../screens/kit/index.ts';
import { AbilityTotals } from './AbilityTotals.ts';

const FOLDER = 'texture/ui/challenge/abyss/';

/** A picture of the Deep, with a looping `motion` if it has one. */
export const Picture = ({ of, motion, children, ...place }: NodeProps & { of: string; motion?: Clip }) => (
  <node {...place}>
    <Sprite frame={FOLDER + of} type={place.height ? 'tiled' : 'simple'} />
    {motion && <Animation clips={{ motion }} auto="motion" />}
    {children}
  </node>
);

/** Enough for the tallest screen, also while the walls slide by. */
const SHAFT_HEIGHT = 3840;
const SHAFT_WIDTH = 720;

const rising = (seconds: number): Clip => ({
  seconds,
  tracks: {
    '': {
      y: [
        [0, 0],
        [seconds, 1000, 'linear'],
      ],
      opacity: [
        [0, 150],
        [seconds, 0, 'quadIn'],
      ],
    },
  },
});

const BUBBLES = [-250, 170, -120, 250, -190, 90];

/** The well that fills the screen. Its node "walls" may slide by up to 480. */
export const Shaft = () => (
  <node name="shaft">
    <Fill />
    <Shape color={colour(DEEP.rock)} />
    <node name="walls">
      <Picture of="wall" width={SHAFT_WIDTH} height={SHAFT_HEIGHT} />
      <Picture of="cliff" width={160} height={SHAFT_HEIGHT} x={78 - SHAFT_WIDTH / 2} />
      <Picture of="cliff" width={160} height={SHAFT_HEIGHT} x={SHAFT_WIDTH / 2 - 78} y={200} scaleX={-1} />
    </node>
    {BUBBLES.map((x, index) => (
      <node x={x} y={-70 * index} scale={1.2 - 0.1 * index}>
        <Picture of="bubble" motion={rising(7 + 1.3 * index)} />
      </node>
    ))}
  </node>
);

/** The soft light of a lamp or a pearl; give it a tint. */
export const Light = ({ size, ...place }: NodeProps & { size: number }) => (
  <node width={size} height={size} opacity={110} {...place}>
    <Sprite frame="texture/effect/soft_light" sizeMode="custom" />
  </node>
);

/** The frame and the icon of an ability, 120 wide, on the nodes "ability_frame" and "ability_icon". */
export const AbilityBadge = (place: NodeProps) => (
  <node {...place}>
    <node name="ability_frame">
      <Sprite frame="texture/ui/public/box/board-grade-0" />
    </node>
    <Icon name="ability_icon" y={2} />
  </node>
);

const Total = ({ of, name, ...place }: NodeProps & { of: string }) => (
  <Row gap={GAP.near} anchorX={0} {...place}>
    <node width={40} height={40}>
      <Picture of={of} scale={0.5} />
    </node>
    <Heading name={`lb_${name}`} />
    <Small name={`lb_${name}_rate`} color={GOOD} />
  </Row>
);

/** The node "totals" carries an `AbilityTotals`. */
export const Totals = ({ width = CONTENT_WIDTH, ...place }: NodeProps) => (
  <Well name="totals" width={width} height={72} {...place}>
    <AbilityTotals
      attack={at('lb_attack', Label)}
      attackRate={at('lb_attack_rate', Label)}
      health={at('lb_health', Label)}
      healthRate={at('lb_health_rate', Label)}
    />
    <Total of="a" name="attack" x={GAP.usual - width / 2} />
    <Total of="b" name="health" x={-GAP.near} />
  </Well>
);
