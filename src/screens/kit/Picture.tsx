import { Animation, type Clip, type NodeProps, Sprite } from '../../engine/index.ts';

export interface PictureProps extends NodeProps {
  /** Its path below "texture/ui/". */
  of: string;
  /** A looping animation. */
  motion?: Clip;
}

/** A picture at its own size, such as a piece of scenery. */
export const Picture = ({ of, motion, children, ...place }: PictureProps) => (
  <node {...place}>
    <Sprite frame={`texture/ui/${of}`} />
    {motion && <Animation clips={{ motion }} auto="motion" />}
    {children}
  </node>
);
