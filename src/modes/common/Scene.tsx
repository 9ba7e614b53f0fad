import { type NodeProps, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH } from '../../screens/kit/index.ts';

/** A framed picture across a panel. Without `of` the screen sets it. */
export const Scene = ({ of, children, ...place }: NodeProps & { of?: string }) => (
  <node name="scene" width={CONTENT_WIDTH} height={280} {...place}>
    <Sprite sizeMode="custom" {...(of && { frame: `texture/ui/travel/${of}` })} />
    {children}
  </node>
);
