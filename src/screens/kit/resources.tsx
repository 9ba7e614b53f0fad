import { NUMBER_MARGIN, NUMBER_NAMES, NUMBER_SIZE, numberFrame } from '../../../content/art/names.ts';
import { type GlyphSet, Layout, Mask, type NodeProps, NumberLabel, Shape, Sprite } from '../../engine/index.ts';
import { CptCost } from '../resources/CptCost.ts';
import { Icon } from './marks.tsx';
import { GAP, WELL } from './style.ts';
import { Heading } from './text.tsx';

/** Numbers that change often. Short ones end in "k", "m" or "b". */
const NUMBERS: GlyphSet = {
  frames: Object.fromEntries(
    Object.keys(NUMBER_NAMES).flatMap((character) => [
      [character, numberFrame(character)],
      [character.toLowerCase(), numberFrame(character)],
    ]),
  ),
  size: NUMBER_SIZE,
  margin: NUMBER_MARGIN,
};

/** A number drawn from glyph sprites, cheap to change. Set `text` of the `NumberLabel`. */
export const Count = ({ size = 30, text = '', ...place }: NodeProps & { size?: number; text?: string }) => (
  <node {...place}>
    <NumberLabel glyphs={NUMBERS} size={size} text={text} />
  </node>
);

interface PillProps extends NodeProps {
  /** The icon's name; without one the screen sets it on the sprite of the node "icon". */
  icon?: string;
}

/** An icon and an amount, as wide as the number on its node "count" needs. */
export const ResourcePill = ({ icon, children, ...place }: PillProps) => (
  <node height={56} {...place}>
    <Sprite frame="texture/ui/pill" type="sliced" />
    <Layout fit spacingX={GAP.near - 4} paddingLeft={-9} paddingRight={20} />
    <Icon name="icon" of={icon} size={66} />
    <Count name="count" text="0" />
    {children}
  </node>
);

/** The smaller one of the battle's left column; the sprite of its node "fill" shows the used capacity. */
export const SmallPill = ({ icon, children, ...place }: PillProps) => (
  <node width={156} height={44} {...place}>
    <Sprite frame="texture/ui/pill_small" type="sliced" />
    <node name="fill">
      <Sprite frame="texture/ui/pill_small_fill" type="filled" />
    </node>
    <Icon name="icon" of={icon} size={50} x={-56} />
    <Count name="count" text="0" size={26} anchorX={0} x={-26} />
    {children}
  </node>
);

/** One currency of a price, with its amount on the label "lb_count". */
export const CostCell = ({ icon, ...place }: PillProps) => (
  <node name="cell" height={48} {...place}>
    <Shape color={WELL} radius={24} />
    <Layout fit spacingX={GAP.near} paddingLeft={8} paddingRight={18} />
    <Icon name="icon" of={icon} size={40} />
    <Heading name="lb_count" />
  </node>
);

/** A price of one or more currencies: a screen sets `cost` of the `CptCost` on its node. */
export const Cost = ({ children, ...place }: NodeProps) => (
  <node name="cost" height={48} {...place}>
    <CptCost />
    <Layout fit spacingX={GAP.near} />
    {children}
    <CostCell />
  </node>
);

interface BoxProps extends NodeProps {
  /** A value of `GD.Rare`. */
  rarity?: number;
  icon?: string;
  count?: string;
}

/** An item or a piece of gear, 120 wide; the frame tells its rarity. */
export const ResourceBox = ({ rarity = 0, icon, count = '', children, ...place }: BoxProps) => (
  <node width={120} height={120} {...place}>
    <node name="frame">
      <Sprite frame={`texture/ui/public/box/board-grade-${rarity}`} />
    </node>
    <Icon name="icon" of={icon} y={3} />
    <Count name="count" text={count} size={29} anchorX={1} x={53} y={-41} />
    {children}
  </node>
);

/** The team's level in a ring that fills with its experience, on the sprite of the node "fill". */
export const LevelBadge = ({ children, ...place }: NodeProps) => (
  <node width={92} height={92} {...place}>
    <Sprite frame="texture/ui/level_ring" />
    <node name="fill">
      <Sprite frame="texture/ui/level_ring_fill" type="filled" fillType="radial" fillStart={0.25} fillRange={-0.5} />
    </node>
    <node name="photo" width={60} height={60}>
      <Mask radius={30} />
    </node>
    <Count name="lv" size={36} />
    {children}
  </node>
);
