import { INTERFACE, JELLY, type JellyName } from '../../../content/art/palette.ts';
import { type NodeProps, Shape } from '../../engine/index.ts';
import { colour, HONEY, WELL } from '../../screens/kit/index.ts';

const CARD = colour(INTERFACE.card);

/** The colours of the free, the advanced and the luxury track. */
export const TRACK_COLOURS = ['sky', 'violet', 'honey'] as const;

/** The ground under one reward; without a colour, that of a level which is not reached. */
export const Lane = ({ of, ...place }: NodeProps & { of?: JellyName }) => (
  <node {...place}>
    <Shape color={of ? colour(JELLY[of][1]) : CARD} radius={22} line={4} />
  </node>
);

/** A level's piece of the bar that runs down a list, with a disc for its number. */
export const Milestone = ({ isReached = false, height, ...place }: NodeProps & { isReached?: boolean }) => (
  <node {...place}>
    <node width={16} height={height}>
      <Shape color={isReached ? HONEY : WELL} />
    </node>
    <node width={68} height={68}>
      <Shape color={isReached ? colour(JELLY.honey[1]) : WELL} round line={5} />
    </node>
  </node>
);

/** Marks, inside a list, how far the player has come. */
export const ReachedLine = ({ width, ...place }: NodeProps) => (
  <node name="reached_line" width={width} height={6} zIndex={1} {...place}>
    <Shape color={HONEY} radius={3} />
  </node>
);
