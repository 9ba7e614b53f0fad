import { at, handler, Label, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { Action, FullScreen, GAP, Panel, ResourceBox, Row, SafeArea, Text } from '../kit/index.ts';
import { CptCost } from '../resources/CptCost.ts';
import { ViewItemSupply } from './ViewItemSupply.ts';

export default prefab('game', 'prefab/ui/view/ViewItemSupply', () => (
  <FullScreen tap={handler(ViewItemSupply, 'onClickBack')}>
    <ViewItemSupply
      m_lbTips={at('lb_tips', Label)}
      m_lbCount={at('count', NumberLabel)}
      m_spIcon={at('icon', Sprite)}
      m_cptCost={at('price', CptCost)}
    />
    <SafeArea>
      <Panel title="title_item_supply" position="middle" gap={GAP.far}>
        <Text name="lb_tips" wrap={580} />
        <ResourceBox />
        <Row>
          <Action name="btn_back" text="btn_give_up" colour="sky" tap={handler(ViewItemSupply, 'onClickBack')} />
          <Action name="btn_buy" text="btn_trade" cost="price" tap={handler(ViewItemSupply, 'onClickBuy')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
