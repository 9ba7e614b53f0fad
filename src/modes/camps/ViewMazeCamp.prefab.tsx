import { TeamFigures } from '../../battle/heroes/TeamFigures.ts';
import { prefab } from '../../engine/index.ts';
import { CONTENT_WIDTH, FullScreen, Text } from '../../screens/kit/index.ts';
import { Scene } from '../common/Scene.tsx';
import { OfferPanel } from './OfferPanel.tsx';
import { ViewMazeCamp } from './ViewMazeCamp.ts';

export default prefab('game', 'prefab/ui/view/ViewMazeCamp', () => (
  <FullScreen>
    <ViewMazeCamp />
    <OfferPanel of={ViewMazeCamp} title="title_maze_camp">
      <Scene of="burrow">
        <node y={-108} scale={0.9}>
          <TeamFigures clip="move" />
        </node>
      </Scene>
      <Text text="lb_maze_camp" wrap={CONTENT_WIDTH - 40} />
    </OfferPanel>
  </FullScreen>
));
