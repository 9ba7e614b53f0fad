import { Align, at, type ComponentHandler, Label, Layout, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { AdMark } from '../ads/AdMark.tsx';
import { Action, GAP, Heading, Icon, INK, type JellyColour, Small, WELL, WHITE } from '../kit/index.ts';
import { CptCountdown } from './CptCountdown.ts';
import { CptPrice } from './CptPrice.ts';
import { CptPriceButton } from './CptPriceButton.ts';

const BADGE = 0xff6f63;

/** A price that is struck through. Its node has a `CptPrice`. */
const OldPrice = ({ color, ...place }: NodeProps & { name: string; color: number }) => (
  <Small color={color} active={false} {...place}>
    <CptPrice />
    <node height={2.5} angle={7}>
      <Align left={-3} right={-3} />
      <Shape color={color} radius={1} />
    </node>
  </Small>
);

interface PriceButtonProps extends NodeProps {
  /** Begins with "btn_". */
  name: string;
  tap: ComponentHandler;
  colour?: JellyColour;
  /** Whether it stands on a bright card, where the old price needs dark letters. */
  isOnBright?: boolean;
}

/** Buys an offer. Its node has a `CptPriceButton`; an old price takes 30 more above it. */
export const PriceButton = ({ name, width = 280, isOnBright = false, children, ...rest }: PriceButtonProps) => (
  <Action name={name} width={width} {...rest}>
    <CptPriceButton
      label={at(name.replace('btn_', 'lb_'), Label)}
      oldPrice={at(`${name}_old`, CptPrice)}
      adMark={at(`${name}_ad`)}
    />
    <OldPrice name={`${name}_old`} color={isOnBright ? INK : WHITE} y={63} />
    <node name={`${name}_ad`} active={false}>
      <AdMark x={22 - width / 2} />
    </node>
    {children}
  </Action>
);

/** An hourglass and the time that is left, on a dark pill. The node `name` has the `CptCountdown`. */
export const Countdown = ({ name, ...place }: NodeProps & { name: string }) => (
  <node name={`${name}_pill`} height={44} {...place}>
    <Shape color={WELL} radius={22} />
    <Layout fit spacingX={GAP.near} paddingLeft={12} paddingRight={18} />
    <Icon of="time" size={32} />
    <Small name={name} maxWidth={420}>
      <CptCountdown />
    </Small>
  </node>
);

/** A slanted cloth label over goods that are gone. It is hidden until a screen shows it. */
export const SoldOut = (place: NodeProps) => (
  <node name="sold_out" height={60} angle={8} active={false} {...place}>
    <Sprite frame="texture/ui/tag" type="sliced" />
    <Layout fit paddingLeft={20} paddingRight={20} />
    <Heading text="lb_sell_out" color={INK} maxWidth={140} y={1} />
  </node>
);

/** A coral label for a discount or a bonus. Without `text` the screen writes on the node "lb_" + its name. */
export const Badge = ({ name, text, children, ...place }: NodeProps & { name: string; text?: string }) => (
  <node name={name} height={40} {...place}>
    <Shape color={BADGE} line={4} radius={20} />
    <Layout fit paddingLeft={14} paddingRight={14} />
    <Small name={`lb_${name}`} text={text} color={INK} maxWidth={220} y={1} />
    {children}
  </node>
);
