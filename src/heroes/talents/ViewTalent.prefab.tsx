import { INTERFACE } from '../../../content/art/palette.ts';
import { Align, at, handler, Mask, prefab, ScrollView, Shape, Sprite } from '../../engine/index.ts';
import { Backdrop } from '../../screens/kit/Backdrop.ts';
import { Action, CloseButton, colour, Fill, FRAME, FullScreen, MARGIN, TabBar, Tabs } from '../../screens/kit/index.ts';
import { AdvancedPage } from './advancedPage.tsx';
import { bottomTalent } from './CptBomTal.prefab.tsx';
import { levelSign } from './CptTalLv.prefab.tsx';
import { topTalent } from './CptTopTal.prefab.tsx';
import { TalentInfo } from './TalentInfo.ts';
import { TrackLines } from './TrackLines.ts';
import { Bubble, bubbleFields, FAR, TalentPicture } from './talentParts.tsx';
import { HEADROOM, ViewTalent } from './ViewTalent.ts';

/** The bands above and below the pages. */
const HEAD = 160;
const FOOT = 166;
/** The middles of the left track, the level signs and the right track. */
const TOP_X = -142;
const LEVEL_X = 130;
const BOTTOM_X = 266;

const BetweenBands = () => <Align left={0} right={0} top={HEAD} bottom={FOOT} safe />;

/** A tiled picture that rises from the lower edge of the content. */
const Rising = ({ of, name = of, x = 0, width = FAR, top }: RisingProps) => (
  <node name={name} x={x} width={width} anchorY={0}>
    {top !== undefined && <Align top={top} bottom={0} />}
    <Sprite frame={`texture/ui/talents/${of}`} type="tiled" />
  </node>
);

interface RisingProps {
  of: string;
  name?: string;
  x?: number;
  width?: number;
  /** Its distance from the top of the content. Without one, code gives it a height. */
  top?: number;
}

const TracksPage = () => (
  <node name="sv">
    <BetweenBands />
    <Mask />
    <ScrollView content={at('content')} />
    <node name="content" width={720} anchorY={0}>
      <TrackLines
        background={at('day')}
        path={at('track_lit')}
        connector={at('connector', Sprite)}
        vine={at('vine_lit')}
      />
      <Rising of="night" top={0} />
      <Rising of="day" />
      <node width={FAR} anchorY={0}>
        <Align top={0} bottom={0} />
        <Backdrop silent handlers={[handler(ViewTalent, 'onClickBlank')]} />
      </node>
      <Rising of="track" x={TOP_X} width={340} top={HEADROOM} />
      <Rising of="track_lit" x={TOP_X} width={340} />
      <Rising of="vine" x={BOTTOM_X} width={120} top={0} />
      <Rising of="vine_lit" x={BOTTOM_X} width={120} />
      <TalentPicture of="hill" />
      <node name="top_line_bg" x={TOP_X}>
        <node name="connector">
          <Sprite frame="texture/ui/talents/row_lit" type="filled" />
        </node>
        <node name="content_top" />
      </node>
      <node name="levels" x={LEVEL_X} />
      <node name="climber" x={LEVEL_X} y={26} scale={0.75} />
      <node name="top_line" x={BOTTOM_X}>
        <node name="content_bottom" />
      </node>
      <node name="info_panel" active={false}>
        <TalentInfo {...bubbleFields('sv/content/info_panel')} />
        <Bubble learn={handler(ViewTalent, 'onClickUpgrade')} />
      </node>
    </node>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewTalent', () => (
  <FullScreen behind="nothing">
    <ViewTalent
      scrollView={at('sv', ScrollView)}
      content={at('content')}
      topPlace={at('content_top')}
      bottomPlace={at('content_bottom')}
      levelPlace={at('levels')}
      climberPlace={at('climber')}
      topPart={topTalent}
      bottomPart={bottomTalent}
      levelPart={levelSign}
      lines={at('content', TrackLines)}
      info={at('info_panel', TalentInfo)}
      upTip={at('up_tip')}
      tabs={at('tabs', TabBar)}
      advancedPage={at('advanced')}
      advancedLock={at('lock')}
    />
    <node>
      <Fill />
      <Shape color={colour(INTERFACE.panel)} />
    </node>
    <node>
      <Align left={-FAR} right={-FAR} top={HEAD - 10} bottom={FOOT - 10} safe />
      <Shape color={colour(INTERFACE.well)} line={7} lineColor={FRAME} />
    </node>
    <TracksPage />
    <AdvancedPage>
      <BetweenBands />
    </AdvancedPage>
    <node name="foot">
      <Align bottom={MARGIN.bottom + 57} middleX={0} safe />
      <Tabs texts={['lb_tal', 'lb_tal_adv']} width={570} x={-55} />
      <node name="lock" x={206} y={34} scale={0.9}>
        <Sprite frame="texture/ui/lock" />
      </node>
      <CloseButton x={296} tap={handler(ViewTalent, 'onClickBack')} />
      <node name="up_tip" x={214} y={150} active={false}>
        <Action
          name="btn_up_tip"
          text="lb_can_update"
          icon="rosedrop"
          width={260}
          tap={handler(ViewTalent, 'onClickUpTip')}
        />
        <node x={BOTTOM_X - 214} y={-50}>
          <Sprite frame="texture/ui/arrow_down" />
        </node>
      </node>
    </node>
  </FullScreen>
));
