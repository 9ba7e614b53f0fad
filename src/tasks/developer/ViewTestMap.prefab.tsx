/*
 * Lays out the controls of the test map as one grid of four columns: zoom and exit first, then the
 * two skills, colour and hide. Each button calls ViewTestMap, which also gets the zoom label and
 * rewrites it after a step.
 */
import { Align, at, handler, Label, prefab } from '../../engine/index.ts';
import { GAP, Grid, SafeArea } from '../../screens/kit/index.ts';
import { ToolButton, ZoomLabel } from './ToolButton.tsx';
import { ViewTestMap } from './ViewTestMap.ts';

/**
 * Limits the handlers to members named like onExitClicked, so a wrong name fails the type check.
 */
const calls = (method: keyof ViewTestMap & `on${string}Clicked`) => handler(ViewTestMap, method);

// At the top, so that it leaves the developer panel's close button free.
export default prefab('game', 'prefab/ui/view/ViewTestMap', () => (
  <SafeArea name="ViewTestMap">
    <ViewTestMap m_lbPerZoom={at('lb_zoom', Label)} />
    <Grid columns={4} gap={GAP.near}>
      <Align middleX={0} top={0} />
      <ToolButton name="btn_zoom_out" text="gm_zoom_out" tap={calls('onZoomOutClicked')} />
      <ZoomLabel />
      <ToolButton name="btn_zoom_in" text="gm_zoom_in" tap={calls('onZoomInClicked')} />
      <ToolButton name="btn_exit" text="gm_exit" colour="coral" tap={calls('onExitClicked')} />
      <ToolButton name="btn_skill1" text="gm_skill1" colour="teal" tap={calls('onSkill1Clicked')} />
      <ToolButton name="btn_skill2" text="gm_skill2" colour="teal" tap={calls('onSkill2Clicked')} />
      <ToolButton name="btn_colour" text="gm_colour" tap={calls('onColorClicked')} />
      <ToolButton name="btn_hide" text="gm_hide" tap={calls('onHideClicked')} />
    </Grid>
  </SafeArea>
));
