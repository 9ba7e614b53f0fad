import {
  at,
  Button,
  type ComponentHandler,
  Layout,
  type NodeProps,
  Sprite,
  Toggle,
  ToggleGroup,
} from '../../engine/index.ts';
import { JellyButton, type JellyColour } from './JellyButton.ts';
import { Icon, RedDot } from './marks.tsx';
import { Cost } from './resources.tsx';
import { CONTENT_WIDTH, GAP, INK, TOUCH } from './style.ts';
import { ButtonText, Heading, OnMap, Text } from './text.tsx';

interface ActionProps extends NodeProps {
  /** The key of the text; without one the screen writes it on the node "lb_" + the button's own name. */
  text?: string;
  colour?: JellyColour;
  /** An icon before the text, by its name among the items. */
  icon?: string;
  /** A price behind the text, on the node of this name. */
  cost?: string;
  /** What it calls; the method plays the sound. */
  tap?: ComponentHandler;
}

/** A button with a text. The node carries a `JellyButton`. */
export const Action = ({ text, colour = 'honey', icon, cost, tap, children, ...place }: ActionProps) => {
  const { name = 'btn', width = 280 } = place;
  const room = width - 56 - (icon ? 48 + GAP.near : 0) - (cost ? 110 + GAP.near : 0);
  return (
    <node width={width} height={96} {...place}>
      <Sprite frame={`texture/ui/button_${colour}`} type="sliced" />
      <JellyButton colour={colour} handlers={tap ? [tap] : []} />
      <node name="face" height={60} y={4}>
        <Layout fit spacingX={GAP.near} />
        {icon !== undefined && <Icon name="icon" of={icon} size={48} />}
        <ButtonText name={name.replace(/^(btn_)?/, 'lb_')} text={text} color={INK} maxWidth={room} />
        {cost !== undefined && <Cost name={cost} />}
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
  /** What it calls; a button with a component of its own for that has none. */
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

/** How high the board is that tabs stand on. */
const SHELF = 16;

interface TabsProps extends NodeProps {
  /** The keys of their names. */
  texts: readonly string[];
  /** What the tab at a position calls. */
  tap: (index: number) => ComponentHandler;
  /** Which one is chosen at first. */
  chosen?: number;
}

/** Pages to choose from, from left to right. The nodes "tab0", "tab1" … carry a `Toggle` and a red dot named "red"; the
 * node "row" has the `ToggleGroup`. */
export const Tabs = ({ texts, tap, chosen = 0, width = CONTENT_WIDTH, name = 'tabs', ...place }: TabsProps) => {
  const wide = (width - GAP.near * (texts.length - 1)) / texts.length;
  const [on, off] = [`${name}_on`, `${name}_off`];
  return (
    <node name={name} width={width} height={98 + SHELF} {...place}>
      <node name="shelf" width={width} height={SHELF} y={-49}>
        <Sprite frame="texture/ui/tab_shelf" type="sliced" />
      </node>
      <node name="row" width={width} height={98} y={SHELF / 2}>
        <ToggleGroup />
        <Layout spacingX={GAP.near} />
        {texts.map((text, index) => (
          <node name={`tab${index}`} width={wide} height={98}>
            <Toggle
              isChecked={index === chosen}
              mark={at(on + index)}
              unmark={at(off + index)}
              handlers={[tap(index)]}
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
