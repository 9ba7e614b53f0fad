import { Align, at, BlockInput, Label, Layout, Mask, type NodeProps, prefab, Shape, Sprite } from '../engine/index.ts';
import { GViewTop } from './GViewTop.ts';
import { Fill } from './kit/Fill.tsx';
import { GAP, MARGIN, WELL } from './kit/style.ts';
import { CptFont } from './language/CptFont.ts';
import { LATIN_FONTS } from './language/loadFonts.ts';

/** A full-screen layer. With the default anchor, its coordinates are world coordinates. */
const Layer = ({ children, ...place }: NodeProps) => (
  <node anchorX={0} anchorY={0} {...place}>
    <Fill />
    {children}
  </node>
);

/** A column of messages that grows upward, so that the latest one always appears at the same position. */
const Messages = ({ layer, children, ...place }: NodeProps & { layer: string }) => (
  <node anchorY={0} {...place}>
    {children}
    <node name={layer} anchorY={0}>
      <Layout type="vertical" fit spacingY={GAP.near} />
    </node>
  </node>
);

/** Has to be a child of the load scene named "GViewTop": event scripts find screens through that name. */
export default prefab('load', 'prefab/GViewTop', () => (
  <Layer name="GViewTop">
    <GViewTop
      m_ndGameUI={at('gameUI')}
      m_ndTopGameUI={at('top_game_ui')}
      m_ndScriptUI={at('script_ui')}
      m_ndGongGaoUI={at('gonggao_ui')}
      m_ndBlock={at('block')}
      m_ndWaitBlock={at('wait_block')}
      m_ndMask={at('mask')}
      m_ndToast={at('nd_toast')}
      m_ndGetResToast={at('ly_get_res_toast')}
      m_ndPowerChange={at('power_change')}
      m_ndEffect={at('top_effect')}
      m_ndTopBar={at('top_bar')}
      lbDebug={at('debug', Label)}
    />
    <CptFont m_arrFontEnUs={LATIN_FONTS} m_arrFontZhCn={LATIN_FONTS} m_arrFontZhHk={LATIN_FONTS} />
    <Layer name="gameUI" />
    <Layer name="gonggao_ui" />
    <node name="top_bar" height={92}>
      <Align left={24} right={MARGIN.side} top={MARGIN.top} safe />
      <Layout spacingX={GAP.far} />
    </node>
    <Layer name="block" active={false}>
      <BlockInput />
    </Layer>
    {/* Above the blocker: a script blocks input during a dialogue, and the tap that ends a line must arrive. */}
    <Layer name="script_ui" />
    <Layer name="mask" active={false}>
      <Shape color={WELL} />
      <BlockInput />
    </Layer>
    <Layer name="wait_block" active={false}>
      <BlockInput />
      <node name="plate" width={140} height={140}>
        <Align middleX={0} middleY={0} />
        <Sprite frame="load:texture/ui/toast" type="sliced" />
        <node name="spinner">
          <Sprite frame="load:texture/ui/spinner" />
        </node>
      </node>
    </Layer>
    {/* Above the blockers: the dialogs that end the game must work while a request is pending. */}
    <Layer name="top_game_ui" />
    <Layer name="top_effect" />
    <node name="power_change">
      <Align middleX={0} top={300} safe />
    </node>
    {/* Small, and below the middle where the team fights. Of a large reward only the latest gains show. */}
    <Messages name="mask_get_res_toast" layer="ly_get_res_toast" width={720} height={4 * (60 + GAP.near)} scale={0.8}>
      <Align middleX={0} bottom={164} safe />
      <Mask />
    </Messages>
    {/* Above the team in the middle of the map. */}
    <Messages name="mask_toast" layer="nd_toast">
      <Align middleX={0} middleY={120} />
    </Messages>
    <node name="debug">
      <Align left={MARGIN.side} bottom={MARGIN.bottom} safe />
      <Label size={22} align="left" />
    </node>
  </Layer>
));
