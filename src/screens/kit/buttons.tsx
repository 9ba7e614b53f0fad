import {
  at,
  Button,
  type Child,
  type ComponentHandler,
  handler,
  Layout,
  type NodeProps,
  Sprite,
  Toggle,
} from '../../engine/index.ts';
import { FitWidth } from './FitWidth.ts';
import { JellyButton, type JellyColour } from './JellyButton.ts';
import { Icon, RedDot } from './marks.tsx';
import { Cost } from './resources.tsx';
import { CONTENT_WIDTH, GAP, INK, TOUCH } from './style.ts';
import { TabBar } from './TabBar.ts';
import { ButtonText, Heading, OnMap, Text } from './text.tsx';

interface ActionProps extends NodeProps {
  /** The key of the text; without one the screen writes it on the node "lb_" + the button's own name. */
  text?: string;
  colour?: JellyColour;
  /**
   * Whether a hasty tap would do harm, as by default where it is coral or has a price. It then ignores such taps; too slow
   * for what players tap many times in a row, such as the next level of a hero.
   */
  isFinal?: boolean;
  /** An icon before the text, by its name among the items. */
  icon?: string;
  /** A price behind the text, on the node of this name. */
  cost?: string;
  /** A price in a currency that is no item. */
  price?: Child;
  /** The tap handler. */
  tap?: ComponentHandler;
}

/** The margin at each end of a button. */
const FACE_MARGIN = 24;
/** The width that the text leaves for a price; with a longer one, text and price shrink together. */
const SHORT_PRICE = 110;

/** A button with a text. The node carries a `JellyButton`. */
export const Action = ({ text, colour = 'honey', icon, cost, price, tap, children, ...rest }: ActionProps) => {
  const { isFinal = cost !== undefined || colour === 'coral', ...place } = rest;
  const { name = 'btn', width = 280 } = place;
  const faceWidth = width - 2 * FACE_MARGIN;
  const textWidth = faceWidth - (icon ? 48 + GAP.near : 0) - (cost || price ? SHORT_PRICE + GAP.near : 0);
  return (
    <node width={width} height={96} {...place}>
      <Sprite frame={`texture/ui/button_${colour}`} type="sliced" />
      <JellyButton colour={colour} isFinal={isFinal} handlers={tap ? [tap] : []} />
      <node name="face" height={60} y={4}>
        <Layout fit spacingX={GAP.near} />
        <FitWidth maxWidth={faceWidth} />
        {icon !== undefined && <Icon name="icon" of={icon} size={48} />}
        <ButtonText name={name.replace(/^(btn_)?/, 'lb_')} text={text} color={INK} maxWidth={textWidth} />
        {cost !== undefined && <Cost name={cost} />}
        {price}
      </node>
      {children}
    </node>
  );
};

interface RoundProps extends NodeProps {
  /** An icon by its name among the items. */
  icon: string;
  /** The key of the words on its lower edge. */
  caption?: string;
  colour?: 'violet' | 'honey' | 'sky' | 'coral' | 'teal';
  /** The tap handler; a button with its own `CptButton` has none. */
  tap?: ComponentHandler;
}

/** A round button with an icon: functions are violet, offers honey, team magic teal, travel sky. */
export const RoundButton = ({ icon, caption, colour = 'violet', tap, children, ...place }: RoundProps) => (
  <node width={100} height={100} {...place}>
    <Sprite frame={`texture/ui/round_${colour}`} />
    {tap && <Button handlers={[tap]} />}
    <Icon name="icon" of={icon} size={62} y={4} />
    {caption !== undefined && <OnMap name="lb_caption" text={caption} y={-46} maxWidth={124} />}
    {children}
  </node>
);

const small = (frame: string, name: string) => {
  return ({ tap, ...place }: NodeProps & { tap: ComponentHandler }) => (
    <node name={name} width={92} height={92} {...place}>
      <Sprite frame={`texture/ui/${frame}`} />
      <Button handlers={[tap]} />
    </node>
  );
};

export const CloseButton = small('close', 'btn_close');
export const BackButton = small('back', 'btn_back');
export const NextButton = small('next', 'btn_next');

/** The height of the shelf below the tabs. */
const SHELF = 16;

interface TabsProps extends NodeProps {
  /** The keys of their names. */
  texts: readonly string[];
}

/**
 * Tabs from left to right, on the nodes "tab0", "tab1" … A screen holds their `TabBar` as `at('tabs', TabBar)` and sets
 * its `onSelect`.
 */
export const Tabs = ({ texts, width = CONTENT_WIDTH, name = 'tabs', ...place }: TabsProps) => {
  const wide = (width - GAP.near * (texts.length - 1)) / texts.length;
  const [on, off] = [`${name}_on`, `${name}_off`];
  return (
    <node name={name} width={width} height={98 + SHELF} {...place}>
      <TabBar />
      <node name="shelf" width={width} height={SHELF} y={-49}>
        <Sprite frame="texture/ui/tab_shelf" type="sliced" />
      </node>
      <node name="row" width={width} height={98} y={SHELF / 2}>
        <Layout spacingX={GAP.near} />
        {texts.map((text, index) => (
          <node name={`tab${index}`} width={wide} height={98}>
            <Toggle
              isChecked={index === 0}
              mark={at(on + index)}
              unmark={at(off + index)}
              handlers={[handler(TabBar, 'onClickTab', '', name)]}
            />
            <node name={off + index} width={wide} height={TOUCH} y={-5}>
              <Sprite frame="texture/ui/tab_off" type="sliced" />
            </node>
            <node name={on + index} width={wide} height={98}>
              <Sprite frame="texture/ui/tab_on" type="sliced" />
            </node>
            <Heading name="lb_tab" text={text} color={INK} maxWidth={wide - 32} y={-8} />
            <RedDot x={wide / 2 - 12} y={38} />
          </node>
        ))}
      </node>
    </node>
  );
};

interface CheckBoxProps extends NodeProps {
  text?: string;
  tap?: ComponentHandler;
  isChecked?: boolean;
}

/** A box to tick, with its words. The node carries a `Toggle`. */
export const CheckBox = ({ text, tap, isChecked = false, width = 300, name = 'check', ...place }: CheckBoxProps) => {
  const [on, off] = [`${name}_on`, `${name}_off`];
  return (
    <node name={name} width={width} height={TOUCH} {...place}>
      <Toggle isChecked={isChecked} mark={at(on)} unmark={at(off)} handlers={tap ? [tap] : []} />
      <node name={off} x={28 - width / 2}>
        <Sprite frame="texture/ui/check_off" />
      </node>
      <node name={on} x={28 - width / 2}>
        <Sprite frame="texture/ui/check_on" />
      </node>
      <Text name="lb_check" text={text} align="left" x={72 - width / 2} maxWidth={width - 72} />
    </node>
  );
};
