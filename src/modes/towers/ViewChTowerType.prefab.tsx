import { at, handler, prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, Grid, Panel, SafeArea } from '../../screens/kit/index.ts';
import { towerCard } from './CptChTowerType.prefab.tsx';
import { ViewChTowerType } from './ViewChTowerType.ts';

export default prefab('game', 'prefab/ui/view/ViewChTowerType', () => (
  <FullScreen behind="wall">
    <ViewChTowerType card={towerCard} cards={at('cards')} panel={at('panel')} />
    <SafeArea>
      <Panel title="lb_title_ch_tower_type" close={handler(ViewChTowerType, 'onClickBack')}>
        <Grid name="cards" columns={2} width={CONTENT_WIDTH} height={944} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
