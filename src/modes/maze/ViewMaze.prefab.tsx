import { TeamFigures } from '../../battle/heroes/TeamFigures.ts';
import { at, Button, handler, Label, prefab, Sprite, Toggle } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Card,
  CheckBox,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Glow,
  Icon,
  JellyButton,
  Panel,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Section,
  Small,
  Space,
  Text,
  Title,
} from '../../screens/kit/index.ts';
import { Scene } from '../common/Scene.tsx';
import { ViewMaze } from './ViewMaze.ts';

const back = handler(ViewMaze, 'onClickBack');
const select = handler(ViewMaze, 'onClickSelect');

export default prefab('game', 'prefab/ui/view/ViewMaze', () => (
  <FullScreen tap={back}>
    <ViewMaze
      mazeIcon={at('maze_icon', Sprite)}
      glow={at('glow')}
      pickHint={at('pick_hint')}
      details={at('details')}
      enterButton={at('btn_enter')}
      mazeName={at('lb_name', Label)}
      description={at('lb_description', Label)}
      difficultyTag={at('btn_difficulty', JellyButton)}
      difficulty={at('lb_difficulty', Label)}
      drops={at('drops')}
      continuousRow={at('continuous_row')}
      continuous={at('continuous', Toggle)}
      continuousHelp={at('btn_help')}
      adFreeButton={at('btn_ad_free')}
    />
    <SafeArea>
      <Panel title="title_maze" close={back}>
        <Scene of="burrow">
          <Glow size={260} tint={BRIGHT} active={false} />
          <node x={-170} y={-116}>
            <TeamFigures maxCount={1} />
          </node>
          <node name="btn_select" width={150} height={150}>
            <Sprite frame="texture/ui/square_violet" sizeMode="custom" />
            <Button handlers={[select]} />
            <Icon name="maze_icon" of="map" size={104} y={5} />
          </node>
        </Scene>
        <Column name="pick_hint" width={CONTENT_WIDTH}>
          <Text text="lb_maze_intro" color={QUIET} maxWidth={CONTENT_WIDTH} />
          <Action name="btn_pick" text="lb_select_maze" width={420} tap={select} />
        </Column>
        <Column name="details" width={CONTENT_WIDTH} gap={GAP.near} active={false}>
          <node width={CONTENT_WIDTH} height={110}>
            <Title name="lb_name" align="left" x={-310} y={28} maxWidth={420} />
            <Small name="lb_description" align="left" x={-310} y={-26} color={QUIET} wrap={420} />
            <Action name="btn_difficulty" colour="teal" width={180} x={220} tap={handler(ViewMaze, 'onClickDiff')} />
          </node>
          <Section text="lb_available_award" />
          <Card height={140}>
            <Row name="drops" height={120} scale={0.85} />
          </Card>
        </Column>
        <Row name="continuous_row" width={CONTENT_WIDTH} height={104}>
          <CheckBox
            name="continuous"
            text="lb_maze_continuous"
            width={240}
            tap={handler(ViewMaze, 'onClickContinuous')}
          />
          <node name="btn_help" width={88} height={88}>
            <Button handlers={[handler(ViewMaze, 'onClickContinuousTip')]} />
            <Icon of="help" size={56} />
          </node>
          <Space />
          <RoundButton
            name="btn_ad_free"
            icon="quiet_time"
            caption="cr_name_160"
            colour="honey"
            tap={handler(ViewMaze, 'onClickAdFree')}
          />
        </Row>
        <Action
          name="btn_enter"
          text="btn_enter_maze"
          width={CONTENT_WIDTH}
          tap={handler(ViewMaze, 'onClickEnter')}
          active={false}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
