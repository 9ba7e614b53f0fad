import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, Layout, prefab, Sprite } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  CONTENT_WIDTH,
  Column,
  Cost,
  FullScreen,
  GAP,
  Heading,
  Panel,
  Picture,
  SafeArea,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { CptGrowth } from '../house/CptGrowth.ts';
import { Keeper } from '../house/Keeper.ts';
import { Outdoors } from '../house/Room.tsx';
import { Growth } from '../house/widgets.tsx';
import { ViewBuildLevelUp } from './ViewBuildLevelUp.ts';

const VALUES = ['prop0', 'prop1', 'prop2', 'prop3'];

const Yard = () => (
  <Outdoors depth={210}>
    <Picture of="house/pine" x={-310} y={-20} scale={1.2} />
    <Picture of="house/tree" x={296} y={-30} scale={1.3} />
    <Picture of="house/fence" x={-216} y={-30} />
    <Picture of="house/fence" x={206} y={-30} />
    <node name="building" y={-100} scale={1.4}>
      <Sprite />
    </node>
    <node name="goods" x={256} y={-140}>
      <Sprite />
    </node>
    <node x={-256} y={-146} scale={1.1}>
      <Keeper hero={GLOOBS.pip.id} />
    </node>
  </Outdoors>
);

export default prefab('game', 'prefab/ui/view/ViewBuildLevelUp', () => (
  <FullScreen behind="wall">
    <ViewBuildLevelUp
      m_lbTitle={at('lb_title', Label)}
      m_lbTips={at('lb_tips', Label)}
      m_spBuilding={at('building', Sprite)}
      m_ndUpgrade={at('upgrade')}
      m_cptCost={at('cost', CptCost)}
      m_lbReqLv={at('lb_require_lv', Label)}
      values={VALUES.map((name) => at(name, CptGrowth))}
      goods={at('goods', Sprite)}
    />
    <Yard />
    <SafeArea>
      <Panel close={handler(ViewBuildLevelUp, 'onClickBack')}>
        <Text name="lb_tips" wrap={CONTENT_WIDTH - 2 * GAP.far} />
        <Well>
          <Layout type="vertical" fit spacingY={GAP.near} paddingTop={GAP.usual} paddingBottom={GAP.usual} />
          {VALUES.map((name) => (
            <Growth name={name} width={CONTENT_WIDTH - 2 * GAP.far} />
          ))}
        </Well>
        <node height={160}>
          <Heading name="lb_require_lv" color={BRIGHT} maxWidth={CONTENT_WIDTH} />
          <Column name="upgrade">
            <Cost />
            <Action
              name="btn_upgrade"
              text="btn_house_upgrade"
              width={340}
              tap={handler(ViewBuildLevelUp, 'onClickUpgrade')}
            />
          </Column>
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
