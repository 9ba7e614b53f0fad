import { at, handler, prefab } from '../../engine/index.ts';
import { FullScreen, GAP, Panel, Picture, SafeArea, TabBar, Tabs } from '../../screens/kit/index.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { PAGE } from './RankPageLayout.tsx';
import { ViewRank } from './ViewRank.ts';

export default prefab('game', 'prefab/ui/view/ViewRank', () => (
  <FullScreen behind="wall">
    <ViewRank tabs={at('tabs', TabBar)} content={at('page')} />
    <Outdoors depth={10}>
      <Picture of="board/bunting" y={300} />
    </Outdoors>
    <SafeArea>
      <Panel title="title_rankings" gap={GAP.near} close={handler(ViewRank, 'onClickBack')}>
        <Tabs texts={['lb_tg_power', 'lb_tg_level', 'lb_tg_abyss', 'lb_tg_daily_boss']} />
        <node name="page" {...PAGE} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
