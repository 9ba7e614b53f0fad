import {
  Align,
  at,
  BlockInput,
  type ComponentHandler,
  Layout,
  Mask,
  type NodeProps,
  ScrollView,
  Sprite,
} from '../../engine/index.ts';
import { UIPopupAnim } from '../motion/UIPopupAnim.ts';
import { CloseButton } from './buttons.tsx';
import { FillRow } from './FillRow.ts';
import { Row } from './layout.tsx';
import { CONTENT_WIDTH, GAP, INK, PANEL_WIDTH } from './style.ts';
import { Heading, Title } from './text.tsx';

const box = (frame: string) => {
  return ({ children, ...place }: NodeProps) => (
    <node width={CONTENT_WIDTH} {...place}>
      <Sprite frame={`texture/ui/${frame}`} type="sliced" />
      {children}
    </node>
  );
};

/** A lighter box that groups content inside a panel. */
export const Card = box('card');
/** A dark box for numbers, prices and names in the colour of their rarity. */
export const Well = box('well');

interface ScrollCardProps extends NodeProps {
  /** The name of the child that is scrolled; its origin lies in the middle of its upper edge. */
  content: string;
}

/** A card with scrolling content. Its height may change at any time; the node "sv" has the `ScrollView`. */
export const ScrollCard = ({ content, children, ...place }: ScrollCardProps) => (
  <Card {...place}>
    <node name="sv">
      <Align left={GAP.far} right={GAP.far} top={GAP.far} bottom={GAP.far} />
      <Mask />
      <ScrollView content={at(content)} />
      {children}
    </node>
  </Card>
);

interface TitleLabelProps extends NodeProps {
  /** The key of the title; without one the screen writes it on the node "lb_title". */
  text?: string;
  /** A hero's or item's name stands on a dark label. */
  isName?: boolean;
}

/** The widest title that leaves space for the buttons beside it. */
const LONGEST_TITLE = 340;

/** A title on cloth, as wide as it needs. */
export const TitleLabel = ({ text, isName = false, ...place }: TitleLabelProps) => (
  <node name="title" {...place}>
    <Sprite frame={isName ? 'texture/ui/name_label' : 'texture/ui/title'} type="sliced" />
    <Layout type="grid" columns={1} fit paddingLeft={46} paddingRight={46} paddingTop={14} paddingBottom={18} />
    <Title name="lb_title" text={text} color={isName ? undefined : INK} maxWidth={LONGEST_TITLE} />
  </node>
);

/** Half of the title lies above the panel. */
const HEAD = 42;

interface PanelProps extends NodeProps {
  /** The key of the title; without one the screen writes it on the node "lb_title". */
  title?: string;
  isName?: boolean;
  /** What the close button calls; without it there is none. */
  close?: ComponentHandler;
  gap?: number;
  /** At the bottom near the thumb, or in the middle for short questions. */
  position?: 'bottom' | 'middle';
  /** Whether taps go through to the backdrop, for screens that any tap closes. */
  passesTouches?: boolean;
}

/**
 * The frame of a screen: a column of its children, 620 wide, as high as they are unless it has a
 * height.
 */
export const Panel = ({
  title,
  isName,
  close,
  gap = GAP.usual,
  position = 'bottom',
  passesTouches = false,
  height,
  children,
  ...place
}: PanelProps) => (
  <node name="panel" width={PANEL_WIDTH} {...(height && { height })} {...place}>
    <Sprite frame="texture/ui/panel" type="sliced" />
    <UIPopupAnim />
    {!passesTouches && <BlockInput />}
    {position === 'bottom' ? <Align bottom={0} middleX={0} /> : <Align middleX={0} middleY={0} />}
    <Layout type="vertical" fit={!height} spacingY={gap} paddingTop={HEAD + GAP.far - gap} paddingBottom={29} />
    <node name="head" width={PANEL_WIDTH}>
      <TitleLabel text={title} isName={isName} y={HEAD + GAP.far - gap} />
      {close && <CloseButton tap={close} x={PANEL_WIDTH / 2 - 45} y={HEAD + GAP.far - gap - 8} />}
    </node>
    {children}
  </node>
);

/** A heading with a rule to its right. */
export const Section = ({ text, width = CONTENT_WIDTH, ...place }: NodeProps & { text?: string }) => (
  <Row width={width} height={40} {...place}>
    <Heading name="lb_section" text={text} maxWidth={width * 0.7} />
    <node name="line" height={4}>
      <Sprite frame="texture/ui/divider" type="sliced" />
      <FillRow />
    </node>
  </Row>
);
