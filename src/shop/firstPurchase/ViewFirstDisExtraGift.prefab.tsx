import { at, handler, prefab } from '../../engine/index.ts';
import { Column, FullScreen, GAP, Panel, Row, SafeArea, TabBar, Tabs, Text } from '../../screens/kit/index.ts';
import { DAY_NAMES, DayCard, DiscountFooter, discountFields, Guest, Scenes } from './giftParts.tsx';
import { ViewFirstDisExtraGift } from './ViewFirstDisExtraGift.ts';

export default prefab('game', 'prefab/ui/view/ViewFirstDisExtraGift', () => (
  <FullScreen>
    <ViewFirstDisExtraGift {...discountFields} tabs={at('tabs', TabBar)} scenes={at('scenes')} />
    <SafeArea>
      <Panel title="title_first_dis_extra" close={handler(ViewFirstDisExtraGift, 'onClickBack')}>
        <Tabs texts={['tab_first_dis_0', 'tab_first_dis_1', 'tab_first_dis_2']} />
        <Row>
          <node name="stage" width={300} height={480}>
            <Scenes of="page" />
            <Guest x={-16} y={-160} size={1.4} nameY={-54} />
          </node>
          <Column gap={GAP.near}>
            {DAY_NAMES.map((name) => (
              <DayCard name={name} width={304} height={154} boxScale={0.74} />
            ))}
          </Column>
        </Row>
        <Text text="lb_first_discount_hint" />
        <DiscountFooter of={ViewFirstDisExtraGift} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
