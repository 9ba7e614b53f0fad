import { RewardPanel, TeamHeading } from '../../battle/results/parts.tsx';
import { Align, at, handler, Label, prefab } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import {
  Action,
  BRIGHT,
  Card,
  Confetti,
  FullScreen,
  Glow,
  Heading,
  Icon,
  Rays,
  Row,
  Tag,
} from '../../screens/kit/index.ts';
import { PricePill } from '../../screens/offers/PricePill.tsx';
import { Background, settlementFields } from './parts.tsx';
import { ViewMazeWin } from './ViewMazeWin.ts';

const back = handler(ViewMazeWin, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewMazeWin', () => (
  <FullScreen behind="nothing" tap={back}>
    <ViewMazeWin
      {...settlementFields()}
      title={at('lb_title', Label)}
      newRecord={at('new_record')}
      nextButton={at('btn_next')}
      bonusButton={at('btn_bonus')}
      continuousPanel={at('continuous')}
      countdown={at('lb_countdown', Label)}
    />
    <Background>
      <node>
        <Align middleX={0} middleY={0} />
        <Rays y={360} />
        <Confetti y={850} />
      </node>
    </Background>
    <node name="middle">
      <Align middleX={0} middleY={-30} />
      <RewardPanel />
      <TeamHeading clip="place3">
        <Glow size={440} y={200} tint={BRIGHT} opacity={130} />
        <Tag name="new_record" text="lb_new_record" x={250} y={20} angle={8} scale={1.2} active={false} />
      </TeamHeading>
      <Card name="continuous" height={120} y={-372} active={false}>
        <Heading name="lb_countdown" align="left" x={-280} maxWidth={360} />
        <Action
          name="btn_stop"
          text="btn_stop_continuous"
          colour="coral"
          width={190}
          x={203}
          tap={handler(ViewMazeWin, 'onClickStopContinuous')}
        />
      </Card>
      <Row y={-510} height={96}>
        <Action name="btn_back" text="icon_exit" width={302} tap={back} active={false} />
        <Action
          name="btn_next"
          text="btn_next_stage"
          width={302}
          tap={handler(ViewMazeWin, 'onClickNext')}
          active={false}
        />
        <Action
          name="btn_bonus"
          text="btn_chest_ad"
          price={
            <PricePill label="lb_bonus_share" text="btn_150_coin">
              <Icon of="coins" size={40} />
            </PricePill>
          }
          width={302}
          tap={handler(ViewMazeWin, 'onClickExCoin')}
          active={false}
        >
          <AdMark x={136} />
        </Action>
      </Row>
    </node>
  </FullScreen>
));
