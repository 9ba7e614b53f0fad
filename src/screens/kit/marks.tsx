import { Animation, type Clip, Layout, type NodeProps, Sprite } from '../../engine/index.ts';
import { Hand } from './Hand.ts';
import { INK } from './style.ts';
import { Small } from './text.tsx';

interface IconProps extends NodeProps {
  /** Its name among the icons of items and functions; without one the screen sets it. */
  of?: string;
  size?: number;
}

/** A square icon. */
export const Icon = ({ of, size = 80, children, ...place }: IconProps) => (
  <node width={size} height={size} {...place}>
    <Sprite sizeMode="custom" {...(of && { frame: `texture/ui/icon/${of}` })} />
    {children}
  </node>
);

/** The notification dot. It is hidden until a screen shows it. */
export const RedDot = (place: NodeProps) => (
  <node name="red" active={false} {...place}>
    <Sprite frame="texture/ui/dot" />
  </node>
);

/** A small label with one word, for things that are new, taken or worn. */
export const Tag = ({ text, children, ...place }: NodeProps & { text: string }) => (
  <node height={44} {...place}>
    <Sprite frame="texture/ui/tag" type="sliced" />
    <Layout fit paddingLeft={14} paddingRight={14} />
    <Small text={text} color={INK} maxWidth={100} y={1} />
    {children}
  </node>
);

const TAP: Clip = {
  seconds: 0.9,
  tracks: {
    '': {
      x: [
        [0, 14],
        [0.3, 0, 'quadIn'],
        [0.45, 0],
        [0.9, 14],
      ],
      y: [
        [0, -18],
        [0.3, 0, 'quadIn'],
        [0.45, 0],
        [0.9, -18],
      ],
      scaleX: [
        [0.3, 1],
        [0.38, 0.9],
        [0.5, 1],
      ],
      scaleY: [
        [0.3, 1],
        [0.38, 0.9],
        [0.5, 1],
      ],
    },
  },
};

/** A hand whose finger taps on the place where it stands. Of several hands only one is seen. */
export const Finger = (place: NodeProps) => (
  <node name="teach_finger" {...place}>
    <Hand />
    <Sprite frame="texture/ui/finger" />
    <Animation clips={{ teach_finger: TAP }} auto="teach_finger" />
  </node>
);
