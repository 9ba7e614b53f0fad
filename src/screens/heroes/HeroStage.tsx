import { Mask, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, Rays } from '../kit/index.ts';

const RADIUS = 26;
const WALL = 0x7452b8;
const FLOOR = 0x5a3e9e;

/** A framed picture with turning rays and a floor, for a hero or a treasure. Children lie over it and are not cut. */
export const HeroStage = ({ width = CONTENT_WIDTH, height = 300, children, ...place }: NodeProps) => (
  <node name="stage" width={width} height={height} {...place}>
    <node width={width} height={height}>
      <Mask radius={RADIUS} />
      <node width={width} height={height}>
        <Shape color={WALL} />
      </node>
      <Rays y={70 - height / 2} opacity={255} />
      <node width={width * 1.6} height={150} y={-height / 2}>
        <Shape color={FLOOR} round />
      </node>
    </node>
    <node width={width + 2} height={height + 2}>
      <Shape color={null} line={5} radius={RADIUS} />
    </node>
    {children}
  </node>
);

/** A saucer to stand on, 155 wide. A hero's model goes into the child of the name `model`. */
export const Saucer = ({ model = 'model', ...place }: NodeProps & { model?: string }) => (
  <node {...place}>
    <node scale={0.62}>
      <Sprite frame="texture/ui/room/stage" />
    </node>
    <node name={model} />
  </node>
);
