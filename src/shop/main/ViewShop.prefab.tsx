import { at, handler, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, Column, FullScreen, GAP, Grid, Section } from '../../screens/kit/index.ts';
import { CptHub } from '../../screens/offers/CptHub.ts';
import { Awning, Hub, Page, ScrollPage } from '../../screens/offers/Hub.tsx';
import { adFreeOffer } from '../adfree/CptAdfreePage.prefab.tsx';
import { CardPage } from '../cards/CardPage.tsx';
import { CptCardPage } from '../cards/CptCardPage.ts';
import { Counter } from './Counter.tsx';
import { diamondCell } from './CptShopDiamond.prefab.tsx';
import { supplyCell } from './CptShopRes.prefab.tsx';
import { SUPPLY_SECTIONS } from './supplies.ts';
import { ViewShop } from './ViewShop.ts';

export default prefab('game', 'prefab/ui/view/ViewShop', () => (
  <FullScreen behind="wall">
    <ViewShop
      hub={at('panel', CptHub)}
      cardPage={at('card_page', CptCardPage)}
      diamondGrid={at('diamond_grid')}
      supplySections={at('supplies_content')}
      adFreePage={at('ad_free')}
      diamondCell={diamondCell}
      supplyCell={supplyCell}
      adFreeOffer={adFreeOffer}
    />
    <Awning />
    <Hub
      title="title_shop"
      tabs={['lb_tg_card', 'lb_tg_diamond', 'lb_tg_supply', 'lb_tg_no_ad']}
      close={handler(ViewShop, 'onClickBack')}
    >
      <ScrollPage name="cards">
        <CardPage />
        <Counter text="lb_keeper_cards" />
      </ScrollPage>
      <ScrollPage name="diamonds">
        <Grid name="diamond_grid" columns={2} />
        <Counter text="lb_keeper_diamonds" />
      </ScrollPage>
      <ScrollPage name="supplies">
        {SUPPLY_SECTIONS.map(({ title }) => (
          <Column width={CONTENT_WIDTH} gap={GAP.near}>
            <Section text={title} />
            <Grid name="cells" columns={3} anchorX={0} x={-CONTENT_WIDTH / 2} />
          </Column>
        ))}
      </ScrollPage>
      <Page name="ad_free" />
    </Hub>
  </FullScreen>
));
