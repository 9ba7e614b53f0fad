import { Align, BlockInput, Mask, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { Fill, Finger, WELL } from '../kit/index.ts';

/** Large enough to cover any screen from any position. */
const EVERYWHERE = 10_000;
const RING = -12;

/** A dark cover with a hole, in screen coordinates. */
export const TouchCover = ({ children }: NodeProps) => (
  <node anchorX={0} anchorY={0}>
    <Fill />
    {children}
    <node name="touch_area">
      <node name="mask">
        <Mask inverted radius={26} />
        <node name="cover" width={EVERYWHERE} height={EVERYWHERE} opacity={170}>
          <Shape color={WELL} />
          <BlockInput />
        </node>
        <node name="ring">
          <Align left={RING} right={RING} top={RING} bottom={RING} />
          <Sprite frame="texture/ui/select" type="sliced" />
        </node>
      </node>
      <Finger x={24} y={-20} />
    </node>
  </node>
);
