import { Align, at, handler, prefab, Sprite } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { Action, FullScreen, Row } from '../../screens/kit/index.ts';
import { JellyButton } from '../../screens/kit/JellyButton.ts';
import { RewardPanel, TeamHeading } from './parts.tsx';
import { ViewCampWin } from './ViewCampWin.ts';

export default prefab('game', 'prefab/ui/view/ViewCampWin', () => (
  <FullScreen>
    <ViewCampWin
      nTitle={at('heading')}
      nPanel={at('panel')}
      nBtns={at('buttons')}
      nAwards={at('boxes')}
      nBonus={at('btn_bonus')}
      backButton={at('btn_back', JellyButton)}
      emptyHint={at('empty')}
    />
    <node name="middle">
      <Align middleX={0} middleY={0} />
      <RewardPanel />
      <TeamHeading title="title_camp_win" clip="place3">
        <node y={300}>
          <Sprite frame="texture/ui/travel/night" />
        </node>
      </TeamHeading>
      <Row name="buttons" y={-390}>
        <Action name="btn_back" text="btn_ok" colour="sky" width={250} tap={handler(ViewCampWin, 'onClickBack')} />
        <Action name="btn_bonus" text="btn_camp_bonus" width={354} tap={handler(ViewCampWin, 'onClickBonus')}>
          <AdMark x={156} />
        </Action>
      </Row>
    </node>
  </FullScreen>
));
