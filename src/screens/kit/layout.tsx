import {
  Align,
  at,
  BlockInput,
  type Child,
  type ComponentHandler,
  Layout,
  Mask,
  type NodeProps,
  ScrollView,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import { Backdrop } from './Backdrop.ts';
import { Fill } from './Fill.tsx';
import { FillRow } from './FillRow.ts';
import { FitAcross } from './FitAcross.ts';
import { GAP, MARGIN, WELL } from './style.ts';

interface StackProps extends NodeProps {
  gap?: number;
}

/** A horizontal layout: as wide as its children, or filled from the left if it has a width. */
export const Row = ({ gap = GAP.usual, children, ...place }: StackProps) => (
  <node {...place}>
    <Layout fit={place.width === undefined} spacingX={gap} />
    {place.height === undefined && <FitAcross />}
    {children}
  </node>
);

/** Pushes what follows in a row of a given width to its end. */
export const Space = () => (
  <node name="space">
    <FillRow />
  </node>
);

/**
 * A vertical layout, as high as its children. Their x counts from its middle, or from its left edge with
 * `align="left"`.
 */
export const Column = ({ gap = GAP.usual, align, children, ...place }: StackProps & { align?: 'left' }) => (
  <node anchorX={align ? 0 : 0.5} {...place}>
    <Layout type="vertical" fit spacingY={gap} />
    {place.width === undefined && <FitAcross />}
    {children}
  </node>
);

/** A grid of so many columns, as large as its children. */
export const Grid = ({ gap = GAP.usual, columns, children, ...place }: StackProps & { columns: number }) => (
  <node {...place}>
    <Layout type="grid" fit columns={columns} spacingX={gap} spacingY={gap} />
    {children}
  </node>
);

interface FullScreenProps extends NodeProps {
  /** What lies behind the screen: the darkened game, or a wall that hides it. */
  behind?: 'shade' | 'wall' | 'nothing';
  /** The handler for a tap on the backdrop. */
  tap?: ComponentHandler;
}

/** The root of a screen. It covers all of the game and keeps touches from it. */
export const FullScreen = ({ behind = 'shade', tap, children, ...place }: FullScreenProps) => (
  <node {...place}>
    <Fill />
    <node name="blank">
      <Fill />
      {tap ? <Backdrop handlers={[tap]} /> : <BlockInput />}
    </node>
    {behind === 'shade' && (
      <node name="shade" opacity={190}>
        <Fill />
        <Shape color={WELL} />
      </node>
    )}
    {behind === 'wall' && (
      <node name="wall">
        <Fill />
        <Sprite frame="texture/ui/room/wallpaper" type="tiled" />
      </node>
    )}
    {children}
  </node>
);

/** The part of the screen where things may be read and touched, whatever notches the device has. */
export const SafeArea = ({ children, ...place }: NodeProps) => (
  <node name="safe_area" {...place}>
    <Align left={MARGIN.side} right={MARGIN.side} top={MARGIN.top} bottom={MARGIN.bottom} safe />
    {children}
  </node>
);

/** Where the origin of a list's content lies, by where the list grows to. */
const ORIGINS = { down: [0.5, 1], up: [0.5, 0], left: [1, 0.5], right: [0, 0.5] } as const;

interface ScrollAreaProps extends NodeProps {
  width: number;
  height: number;
  /** The name of the node that is scrolled; the children stand in it. */
  content?: string;
  grows?: keyof typeof ORIGINS;
  /** More components for the node of the scroll view. */
  beside?: Child;
}

/** A masked scroll view for children with a layout. Long lists use `listOf`. */
export const ScrollArea = ({
  width,
  height,
  content = 'content',
  grows = 'down',
  beside,
  children,
  ...place
}: ScrollAreaProps) => {
  const [anchorX, anchorY] = ORIGINS[grows];
  const isUpright = anchorX === 0.5;
  const origin = { anchorX, anchorY, x: (anchorX - 0.5) * width, y: (anchorY - 0.5) * height };
  return (
    <node name="sv" width={width} height={height} {...place}>
      <Mask radius={22} />
      <ScrollView content={at(content)} vertical={isUpright} horizontal={!isUpright} />
      {beside}
      <node name={content} {...(isUpright ? { width } : { height })} {...origin}>
        {children}
      </node>
    </node>
  );
};
