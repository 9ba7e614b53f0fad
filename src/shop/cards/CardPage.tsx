import { at, Button, type ComponentHandler, handler, Label, type NodeProps, Sprite } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  BRIGHT,
  ButtonText,
  CONTENT_WIDTH,
  Column,
  Grid,
  Heading,
  INK,
  JellyButton,
  RedDot,
  Small,
} from '../../screens/kit/index.ts';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { PricePill } from '../../screens/offers/PricePill.tsx';
import { Badge, PriceButton } from '../../screens/offers/widgets.tsx';
import { CptCardPage } from './CptCardPage.ts';
import { CptCardTile } from './CptCardTile.ts';
import { cardPicture } from './cards.ts';

const TILE = { width: 302, height: 258 };
/** The backgrounds of cards 0 to 2. */
const CARD_COLOURS = [1, 2, 3];
const FOOT_Y = -86;
const TEXT_X = 138;

interface TileProps extends NodeProps {
  colour: number;
  title: string;
  picture: string;
  tap: ComponentHandler;
}

const Tile = ({ colour, title, picture, tap, children, ...place }: TileProps) => (
  <node {...TILE} {...place}>
    <Sprite frame={`texture/ui/main/shop/shop_box_${colour}`} type="sliced" />
    <Button handlers={[tap]} />
    <Heading text={title} color={INK} y={90} maxWidth={250} />
    <node width={128} height={128} x={-76} y={4}>
      <Sprite frame={picture} sizeMode="custom" />
    </node>
    {children}
  </node>
);

function CardTile({ index }: { index: number }) {
  const name = `card${index}`;
  return (
    <Tile
      name={name}
      colour={CARD_COLOURS[index]}
      title={`card_name_${index}`}
      picture={cardPicture(index)}
      tap={handler(CptCardTile, 'onClick', '', name)}
    >
      <CptCardTile
        index={index}
        goods={at(`${name}_goods`)}
        days={at(`${name}_days`, Label)}
        state={at(`${name}_state`, Label)}
        rebateTag={at(`${name}_rebate`)}
        rebate={at(`lb_${name}_rebate`, Label)}
        dot={at(`${name}_red`)}
      />
      <Small text="card_daily_reward" color={INK} x={62} y={56} maxWidth={140} />
      <node x={62} y={0} scale={0.6}>
        <Goods name={`${name}_goods`} maxWidth={240} />
      </node>
      <Small name={`${name}_days`} color={INK} x={62} y={-48} maxWidth={150} />
      <PricePill label={`${name}_state`} y={FOOT_Y} />
      <Badge name={`${name}_rebate`} x={-78} y={-50} angle={10} scale={0.88} />
      <RedDot name={`${name}_red`} x={TILE.width / 2 - 14} y={TILE.height / 2 - 14} />
    </Tile>
  );
}

const onPage = (method: 'onClickBundle' | 'onClickCollectAll' | 'onClickAdFree') =>
  handler(CptCardPage, method, '', 'card_page');

/** The content of the shop's card page, on the node "card_page". */
export const CardPage = () => (
  <Column name="card_page" width={CONTENT_WIDTH}>
    <CptCardPage
      title={at('lb_bundle_title', Label)}
      tip={at('lb_bundle_tip', Label)}
      saleTag={at('sale')}
      bundleButton={at('btn_bundle', CptPriceButton)}
      collectAll={at('btn_collect_all', JellyButton)}
      collectAllText={at('lb_collect_all', Label)}
      adFreeState={at('lb_ad_free', Label)}
    />
    <HeroStage height={266}>
      <node x={-170} y={-6}>
        <Sprite frame="texture/ui/shop/bundle" />
      </node>
      <Badge name="sale" text="lb_on_sale" x={-246} y={98} />
      <ButtonText name="lb_bundle_title" color={BRIGHT} x={TEXT_X} y={98} maxWidth={320} />
      <Small name="lb_bundle_tip" x={TEXT_X} y={48} wrap={300} />
      <PriceButton name="btn_bundle" tap={onPage('onClickBundle')} x={TEXT_X} y={-72} />
      <Action name="btn_collect_all" tap={onPage('onClickCollectAll')} x={TEXT_X} y={-66} />
    </HeroStage>
    <Grid columns={2}>
      {CARD_COLOURS.map((_, index) => (
        <CardTile index={index} />
      ))}
      <Tile
        name="ad_free_tile"
        colour={5}
        title="card_free_title"
        picture="texture/ui/shop/ad_free"
        tap={onPage('onClickAdFree')}
      >
        <Small text="lb_ad_free_short" color={INK} x={62} y={8} wrap={140} />
        <PricePill label="lb_ad_free" y={FOOT_Y} />
      </Tile>
    </Grid>
  </Column>
);
