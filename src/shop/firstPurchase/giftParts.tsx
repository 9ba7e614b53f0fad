import { at, handler, Label, Layout, type NodeProps, Sprite, Toggle } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Card,
  CheckBox,
  CONTENT_WIDTH,
  FitWidth,
  GAP,
  Heading,
  OnMap,
} from '../../screens/kit/index.ts';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { PriceButton } from '../../screens/offers/widgets.tsx';
import { CptGiftDay } from './CptGiftDay.ts';
import type { DiscountScreen } from './DiscountScreen.ts';
import type { GiftScreen } from './GiftScreen.ts';

export const DAY_NAMES = ['day0', 'day1', 'day2'];
export const BUTTON = { width: 340, y: -14 };
const CAPTION_HEIGHT = 44;

/** The fields of a `GiftScreen` whose prefab has a `Guest` and a `Footer`. */
export const giftFields = {
  model: at('model'),
  heroName: at('lb_hero', Label),
  getButton: at('btn_get'),
  hint: at('lb_hint', Label),
  noAutoOpen: at('auto_open', Toggle),
  days: DAY_NAMES.map((name) => at(name, CptGiftDay)),
};

export const discountFields = { ...giftFields, buyButton: at('btn_buy', CptPriceButton) };

interface DayCardProps extends NodeProps {
  name: string;
  width: number;
  height: number;
  /** The scale of its resource boxes. */
  boxScale: number;
  /** Whether they stand one above the other. */
  isUpright?: boolean;
}

/** A card with a `CptGiftDay`. */
export const DayCard = ({ name, width, height, boxScale, isUpright = false, ...place }: DayCardProps) => (
  <Card name={name} width={width} height={height} {...place}>
    <CptGiftDay caption={at(`lb_${name}`, Label)} goods={at(`${name}_goods`)} highlight={at(`${name}_highlight`)} />
    <node name={`${name}_highlight`} width={width + GAP.near} height={height + GAP.near}>
      <Sprite frame="texture/ui/select" type="sliced" />
    </node>
    <Heading name={`lb_${name}`} y={height / 2 - 28} maxWidth={width - 32} />
    <node y={-CAPTION_HEIGHT / 2} scale={boxScale}>
      <node name={`${name}_goods`} width={120} height={120}>
        <Layout type={isUpright ? 'vertical' : 'horizontal'} fit spacingX={GAP.near} spacingY={GAP.usual} />
        <FitWidth maxWidth={(width - GAP.far) / boxScale} />
      </node>
    </node>
  </Card>
);

/** The hero that the gift brings, standing on this node, with its name at `nameY`. Children stand in front of it. */
export const Guest = ({ size, nameY, children, ...place }: NodeProps & { size: number; nameY: number }) => (
  <node {...place}>
    <node name="model" scale={size} />
    {children}
    <OnMap name="lb_hero" y={nameY} scale={1.2} maxWidth={220} />
  </node>
);

/** One picture for each page, on the children of the node "scenes". */
export const Scenes = ({ of }: { of: string }) => (
  <node name="scenes">
    {[0, 1, 2].map((page) => (
      <node>
        <Sprite frame={`texture/ui/offer/${of}_${page}`} />
      </node>
    ))}
  </node>
);

/** The last rows of the panel. Its child is the button that shows while the gift is locked. */
export const Footer = ({ of: Screen, children }: NodeProps & { of: new () => GiftScreen }) => (
  <>
    <node width={CONTENT_WIDTH} height={124}>
      {children}
      <Action name="btn_get" text="btn_get_reward" tap={handler(Screen, 'onClickGet')} {...BUTTON} />
      <Heading name="lb_hint" color={BRIGHT} y={BUTTON.y} maxWidth={CONTENT_WIDTH} />
    </node>
    <node height={64}>
      <CheckBox name="auto_open" text="lb_no_auto_open" tap={handler(Screen, 'ChangeAutoOpen')} width={340} />
    </node>
  </>
);

export const DiscountFooter = ({ of: Screen }: { of: new () => DiscountScreen }) => (
  <Footer of={Screen}>
    <PriceButton name="btn_buy" tap={handler(Screen, 'onClickBuy')} {...BUTTON} />
  </Footer>
);
