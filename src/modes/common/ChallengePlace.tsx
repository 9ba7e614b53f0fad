import { Align, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { Fill, SafeArea } from '../../screens/kit/index.ts';

/** Colours of the sky or wall and of the ground, and the height of the picture that repeats along the horizon. */
const PLACES = {
  vault: { sky: 0x7a4e35, ground: 0xa8692c, horizon: 800 },
  watch: { sky: 0x241f5c, ground: 0x2f6b5a, horizon: 200 },
  ring: { sky: 0x9c3a55, ground: 0x3d2f52, horizon: 200 },
} as const;

/** From the fighters' feet up to the horizon. */
const DEPTH = 70;
/** Wider than any window, and the ground reaches below its lower edge. */
const [WIDE, DEEP] = [4320, 1200];

interface PlaceProps extends NodeProps {
  of: keyof typeof PLACES;
  /** The height of the fighters' feet above the bottom of the safe area. */
  feet: number;
}

/** A scene behind a challenge's panel that fills the screen. Its children stand in the middle of it. */
export const ChallengePlace = ({ of, feet, children }: PlaceProps) => {
  const { sky, ground, horizon } = PLACES[of];
  return (
    <node name="place">
      <Fill />
      <Shape color={sky} />
      <SafeArea name="scenery">
        <node name="stage">
          <Align bottom={feet} middleX={0} />
          <node width={WIDE} height={horizon} anchorY={0} y={DEPTH - 2}>
            <Sprite frame={`texture/ui/challenge/${of}_horizon`} type="tiled" />
          </node>
          <node width={WIDE} height={DEEP} anchorY={1} y={DEPTH}>
            <Shape color={ground} line={5} />
          </node>
          <node>
            <Sprite frame={`texture/ui/challenge/${of}`} />
          </node>
          {children}
        </node>
      </SafeArea>
    </node>
  );
};
