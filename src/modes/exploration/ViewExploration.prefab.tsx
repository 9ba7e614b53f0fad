import { TeamFigures } from '../../battle/heroes/TeamFigures.ts';
import { at, handler, Label, ProgressBar, prefab, Sprite } from '../../engine/index.ts';
import {
  Action,
  Bar,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Grid,
  Heading,
  JellyButton,
  Panel,
  part,
  Row,
  SafeArea,
  Section,
  Space,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Scene } from '../common/Scene.tsx';
import entry from './CptExplorationEntry.prefab.tsx';
import { CptExplorationEntry } from './CptExplorationEntry.ts';
import tab from './CptExplorationPage.prefab.tsx';
import { CptExplorationPage } from './CptExplorationPage.ts';
import { ViewExploration } from './ViewExploration.ts';

const back = handler(ViewExploration, 'onClickBack');
const regions = listOf(part(CptExplorationPage, tab), 'regions');

export default prefab('game', 'prefab/ui/view/ViewExploration', () => (
  <FullScreen tap={back}>
    <ViewExploration
      title={at('lb_title', Label)}
      picture={at('scene', Sprite)}
      tabs={regions.ref}
      entry={part(CptExplorationEntry, entry)}
      entries={at('entries')}
      bar={at('degree', ProgressBar)}
      degree={at('lb_degree', Label)}
      rewards={at('rewards')}
      claimButton={at('btn_claim', JellyButton)}
      takenMark={at('btn_taken')}
    />
    <SafeArea>
      <Panel close={back} gap={12}>
        <regions.Area width={CONTENT_WIDTH} height={104} grows="right" />
        <Scene of="world0">
          <node x={-50} y={-118} scale={0.8}>
            <TeamFigures maxCount={1} clip="move" />
          </node>
        </Scene>
        <Row width={CONTENT_WIDTH} height={44}>
          <Heading text="exploration_degree" maxWidth={150} />
          <Space />
          <Bar name="degree" colour="honey" width={430} />
        </Row>
        <Grid name="entries" columns={2} gap={GAP.near} />
        <Section text="exploration_reward" />
        <Row width={CONTENT_WIDTH} height={124}>
          <Row name="rewards" height={120} />
          <Space />
          <Action name="btn_claim" text="btn_exploration_claim" tap={handler(ViewExploration, 'onClickGetReward')} />
          <Action
            name="btn_taken"
            text="lb_exploration_taken"
            colour="disabled"
            tap={handler(ViewExploration, 'onClickTaken')}
          />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
