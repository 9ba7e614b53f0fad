/*
 * Lays out the monster viewer: a plain background, the monster's node, and the controls, which
 * hang under one node so that ViewMonstersTest can hide them together. Hide, colour and exit stand
 * at the top; the foe's name, its clips, the choice of foe and the zoom stand at the bottom. The
 * name and the clip grid start without content because the view fills them whenever it shows a
 * foe. The background starts with keyColour(0), and the view's counter goes on from there.
 */
import { Align, at, handler, Label, prefab, Shape } from '../../engine/index.ts';
import { Column, Fill, FullScreen, GAP, Grid, OnMap, part, SafeArea } from '../../screens/kit/index.ts';
import clipButton from './CptClipButton.prefab.tsx';
import { CptClipButton } from './CptClipButton.ts';
import { ToolButton, ZoomLabel } from './ToolButton.tsx';
import { ViewMonstersTest } from './ViewMonstersTest.ts';
import { keyColour } from './viewing.ts';

/**
 * Accepts only names of the view's members that start with onClick, so a renamed or mistyped
 * handler fails the type check here instead of leaving a button without effect.
 */
const calls = (method: keyof ViewMonstersTest & `onClick${string}`) => handler(ViewMonstersTest, method);

export default prefab('game', 'prefab/ui/view/ViewMonstersTest', () => (
  <FullScreen behind="nothing">
    <ViewMonstersTest
      m_ndPanel={at('controls')}
      m_ndMonster={at('monster')}
      m_ndAnimationButtons={at('clips')}
      m_lbPerZoom={at('lb_zoom', Label)}
      background={at('background', Shape)}
      nameLabel={at('lb_name', Label)}
      clipButton={part(CptClipButton, clipButton)}
    />
    <node name="background">
      <Fill />
      <Shape color={keyColour(0)} />
    </node>
    <node name="monster" y={-40} />
    <SafeArea name="controls">
      <Grid columns={4} gap={GAP.near}>
        <Align middleX={0} top={100} />
        <ToolButton name="Hide" text="gm_hide" tap={calls('onClickHide')} />
        <ToolButton name="ChangeBackground" text="gm_colour" tap={calls('onClickChangeBackColor')} />
        <ToolButton name="Exit" text="gm_exit" colour="coral" tap={calls('onClickExit')} />
      </Grid>
      <Column>
        <Align middleX={0} bottom={0} />
        <OnMap name="lb_name" />
        <Grid name="clips" columns={4} gap={GAP.near} />
        <Grid columns={4} gap={GAP.near}>
          <ToolButton name="Normal" text="gm_normal" tap={calls('onClickChooseNormal')} />
          <ToolButton name="Boss" text="gm_boss" tap={calls('onClickChooseBoos')} />
          <ToolButton name="Previous" text="gm_previous" colour="honey" tap={calls('onClickPrevious')} />
          <ToolButton name="Next" text="gm_next" colour="honey" tap={calls('onClickNext')} />
        </Grid>
        <Grid columns={3} gap={GAP.near}>
          <ToolButton name="ZoomOut" text="gm_zoom_out" tap={calls('onClickZoomOut')} />
          <ZoomLabel />
          <ToolButton name="ZoomIn" text="gm_zoom_in" tap={calls('onClickZoomIn')} />
        </Grid>
      </Column>
    </SafeArea>
  </FullScreen>
));
