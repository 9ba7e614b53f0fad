import { at, Button, handler, Label, ProgressBar, prefab, ScrollView } from '../../engine/index.ts';
import {
  Action,
  FullScreen,
  GAP,
  Heading,
  Icon,
  Panel,
  Picture,
  QUIET,
  Row,
  TabBar,
  Tabs,
  Text,
  ThinBar,
  TOUCH,
  Well,
} from '../../screens/kit/index.ts';
import { BoxGridArea, Indoors, SceneAbove } from '../gear/layout.tsx';
import { Onlooker } from '../gear/Onlooker.ts';
import { BAG_PAGES, ViewBag } from './ViewBag.ts';

const Scene = () => (
  <node>
    <Indoors wall="planks" />
    <Picture of="room/shelf" x={250} y={210} scale={0.8} />
    <Picture of="gear/backpack" x={10} y={54} />
    <Picture of="room/treasure" x={210} y={50} scale={0.8} />
    <node x={-244} y={44}>
      <Onlooker />
    </node>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewBag', () => (
  <FullScreen behind="wall">
    <ViewBag
      tabs={at('tabs', TabBar)}
      scrollView={at('sv', ScrollView)}
      content={at('content')}
      emptyNote={at('empty')}
      itemFooter={at('item_footer')}
      gearFooter={at('gear_footer')}
      capacityBar={at('capacity', ProgressBar)}
      capacityLabel={at('lb_capacity', Label)}
    />
    <SceneAbove scene={<Scene />}>
      <Panel title="title_bag" close={handler(ViewBag, 'onClickBack')} gap={GAP.near}>
        <Tabs texts={BAG_PAGES.map((page) => `bag_page_${page}`)} />
        <BoxGridArea height={590} emptyText="lb_bag_empty" />
        <Well name="item_footer" height={96}>
          <Icon of="search" size={56} x={-262} />
          <Text text="lb_bag_hint" color={QUIET} x={30} maxWidth={510} />
        </Well>
        <Row name="gear_footer">
          <Well name="btn_capacity" width={302} height={96}>
            <Button handlers={[handler(ViewBag, 'onClickCapacity')]} />
            <Heading name="lb_capacity" x={-40} y={16} maxWidth={180} />
            <ThinBar name="capacity" width={180} x={-40} y={-20} />
            <node x={104} width={TOUCH} height={TOUCH}>
              <Picture of="round_sky" scale={0.76} />
              <Picture of="plus" y={2} scale={1.2} />
            </node>
          </Well>
          <Action
            name="btn_auto_decompose"
            text="equip_btn_auto_decompose"
            icon="recycle"
            width={302}
            tap={handler(ViewBag, 'onClickAutoDecompose')}
          />
        </Row>
      </Panel>
    </SceneAbove>
  </FullScreen>
));
