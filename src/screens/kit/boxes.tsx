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
import { Row } from './layout.tsx';
import { Rest } from './Rest.ts';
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

/** Groups what belongs together. */
export const Card = box('card');
/** The dark ground for numbers, names in the colour of their rarity, and prices. */
export const Well = box('well');

interface ScrollCardProps extends NodeProps {
  /** The name of the child that is scrolled; its origin lies in the middle of its upper edge. */
  content: string;
}

/** A card for what may be longer than it. It can get another height at any time; the node "sv" has the `ScrollView`. */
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

/** How much room a title leaves for the buttons beside it. */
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
  /** Where on the screen it stands: near the thumb, or in the middle for short questions. */
  stands?: 'below' | 'middle';
  /** Whether a tap on it is one on what lies behind, for screens that any tap closes. */
  letsThrough?: boolean;
}

/**
 * The frame of a screen: its children stand one below the other, 620 wide, and it becomes as high as they are unless it
 * gets a height.
 */
export const Panel = ({
  title,
  isName,
  close,
  gap = GAP.usual,
  stands = 'below',
  letsThrough = false,
  height,
  children,
  ...place
}: PanelProps) => (
  <node name="panel" width={PANEL_WIDTH} {...(height && { height })} {...place}>
    <Sprite frame="texture/ui/panel" type="sliced" />
    <UIPopupAnim />
    {!letsThrough && <BlockInput />}
    {stands === 'below' ? <Align bottom={0} middleX={0} /> : <Align middleX={0} middleY={0} />}
    <Layout type="vertical" fit={!height} spacingY={gap} paddingTop={HEAD + GAP.far - gap} paddingBottom={29} />
    <node name="head" width={PANEL_WIDTH}>
      <TitleLabel text={title} isName={isName} y={HEAD + GAP.far - gap} />
      {close && <CloseButton tap={close} x={PANEL_WIDTH / 2 - 45} y={HEAD + GAP.far - gap - 8} />}
    </node>
    {children}
  </node>
);

/** The name of a part of the screen, with a line to its end. */
export const Section = ({ text, width = CONTENT_WIDTH, ...place }: NodeProps & { text?: string }) => (
  <Row width={width} height={40} {...place}>
    <Heading name="lb_section" text={text} maxWidth={width * 0.7} />
    <node name="line" height={4}>
      <Sprite frame="texture/ui/divider" type="sliced" />
      <Rest />
    </node>
  </Row>
);
