import { TeamFigures } from '../../battle/heroes/TeamFigures.ts';
import { RewardPanel, TeamHeading } from '../../battle/results/parts.tsx';
import { Align, at, handler, prefab, Sprite } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, Heading, QUIET, Text } from '../../screens/kit/index.ts';
import { Scene } from '../common/Scene.tsx';
import { Background, settlementFields } from './parts.tsx';
import { ViewMazeLose } from './ViewMazeLose.ts';

const back = handler(ViewMazeLose, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewMazeLose', () => (
  <FullScreen behind="nothing" tap={back}>
    <ViewMazeLose {...settlementFields()} story={at('story')} />
    <Background />
    <node name="middle">
      <Align middleX={0} middleY={-30} />
      <RewardPanel />
      <TeamHeading title="title_maze_lose" clip="place2">
        <node y={300}>
          <Sprite frame="texture/ui/travel/night" />
        </node>
        <Text text="lb_maze_lose_tip" color={QUIET} wrap={CONTENT_WIDTH} y={-555} />
      </TeamHeading>
      <node name="story" active={false}>
        <Scene of="way_home" y={150}>
          <node x={-110} y={-105}>
            <TeamFigures clip="move" />
          </node>
        </Scene>
        <Heading text="lb_story_lost" wrap={CONTENT_WIDTH - 60} y={-90} />
      </node>
      <Action name="btn_back" text="btn_go_on" width={302} y={-510} tap={back} active={false} />
    </node>
  </FullScreen>
));
