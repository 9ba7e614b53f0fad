import { Align, type Child, type NodeProps, Sprite } from '../../engine/index.ts';
import {
  Card,
  Column,
  Heading,
  Icon,
  QUIET,
  SafeArea,
  ScrollArea,
  Small,
  Text,
  Well,
} from '../../screens/kit/index.ts';

/** Wider and higher than any window. */
export const EVERYWHERE = 3200;

/** A panel at the bottom with a scene behind it. The scene's origin is the middle of the panel's upper edge. */
export const SceneAbove = ({ scene, children }: { scene: Child; children?: Child }) => (
  <SafeArea>
    <Column gap={0}>
      <Align bottom={0} middleX={0} />
      <node name="scene">{scene}</node>
      {children}
    </Column>
  </SafeArea>
);

/** Wall and floor of a room, for `SceneAbove`. */
export const Indoors = ({ wall }: { wall: 'bricks' | 'planks' }) => (
  <node>
    <node width={EVERYWHERE} height={EVERYWHERE / 2} anchorY={0} y={110}>
      <Sprite frame={`texture/ui/room/${wall}`} type="tiled" />
    </node>
    <node width={EVERYWHERE} height={180} y={20}>
      <Sprite frame="texture/ui/room/floor" type="tiled" />
    </node>
  </node>
);

interface FigureProps extends NodeProps {
  /** The key of the caption. */
  caption: string;
  /** The name of the label with the value. */
  value: string;
  width: number;
}

/** A well with a caption and a value below it. */
export const Figure = ({ caption, value, children, ...place }: FigureProps) => (
  <Well height={84} {...place}>
    <Small text={caption} color={QUIET} y={18} maxWidth={place.width - 24} />
    <Heading name={value} y={-14} maxWidth={place.width - 24} />
    {children}
  </Well>
);

/** Hollows behind the first boxes, so that a short list does not look bare. */
const Hollows = ({ rows }: { rows: number }) => (
  <node opacity={110}>
    {Array.from({ length: 5 * rows }, (_, index) => (
      <Well width={112} height={112} x={130 * ((index % 5) - 2)} y={-80 - 130 * Math.floor(index / 5)} />
    ))}
  </node>
);

/** The nodes "sv" and "content" for `createBoxGrid`, and the note "empty" for a grid without entries. */
export const BoxGridArea = ({ height, emptyText }: { height: number; emptyText: string }) => (
  <node name="grid" width={668} height={height}>
    <ScrollArea width={668} height={height}>
      <Hollows rows={Math.floor(height / 130)} />
    </ScrollArea>
    <Card name="empty" width={640} height={height - 16} active={false}>
      <Icon of="search" size={130} y={56} />
      <Text text={emptyText} color={QUIET} wrap={480} y={-64} />
    </Card>
  </node>
);
