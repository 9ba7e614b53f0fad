import { at, Sprite } from '../../engine/index.ts';
import { AreaRect } from './AreaRect.ts';

const Box = ({ name, frame, anchorX }: { name: string; frame: string; anchorX: number }) => (
  <node name={name} width={48} height={48} anchorX={anchorX}>
    <Sprite frame={frame} type="sliced" />
  </node>
);

/** A rectangular warning whose fill grows from its anchor. */
export const RectWarning = ({ anchorX }: { anchorX: number }) => (
  <node>
    <AreaRect nOut={at('outline')} nIn={at('fill')} />
    <Box name="fill" frame="texture/effect/area_box" anchorX={anchorX} />
    <Box name="outline" frame="texture/effect/area_frame" anchorX={anchorX} />
  </node>
);
