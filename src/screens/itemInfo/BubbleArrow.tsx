import { Shape } from '../../engine/index.ts';
import { FRAME, WELL } from '../kit/index.ts';

const Triangle = ({ size, y, color }: { size: number; y: number; color: number }) => (
  <node y={y}>
    <Shape
      color={color}
      points={[
        { x: 0, y: 0 },
        { x: size, y: size },
        { x: -size, y: size },
      ]}
    />
  </node>
);

/** The pointer of the tooltip bubble. */
export const BubbleArrow = () => (
  <node name="arrow" y={6}>
    <Triangle size={24} y={0} color={FRAME} />
    <Triangle size={22} y={5} color={WELL} />
  </node>
);
