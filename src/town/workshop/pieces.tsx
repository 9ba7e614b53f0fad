// What the halls, the things on their floors and the scene's display share.
import { type Clip, type NodeProps, Shape } from '../../engine/index.ts';
import { GAP, Heading, Icon, Picture, Row, WELL } from '../../screens/kit/index.ts';

export const pictureOf = (name: string): string => `texture/ui/workshop/${name}`;

/** A picture of the workshop's sheet. */
export const Piece = ({ of, ...rest }: NodeProps & { of: string; motion?: Clip }) => (
  <Picture of={`workshop/${of}`} {...rest} />
);

/** One full turn, clockwise for negative seconds. */
export const turning = (seconds: number): Clip => ({
  seconds: Math.abs(seconds),
  tracks: {
    '': {
      angle: [
        [0, 0],
        [Math.abs(seconds), 360 * Math.sign(seconds), 'linear'],
      ],
    },
  },
});

interface FigureProps extends NodeProps {
  icon: string;
  /** The name of the label's node. */
  label: string;
  width: number;
}

/** An icon and a value on a dark plate. */
export const Figure = ({ icon, label, width, ...place }: FigureProps) => (
  <node width={width} height={56} {...place}>
    <Shape color={WELL} radius={28} />
    <Row gap={GAP.near} height={56}>
      <Icon of={icon} size={42} />
      <Heading name={label} maxWidth={width - 70} />
    </Row>
  </node>
);
