import {
  Align,
  at,
  Button,
  handler,
  Label,
  Layout,
  Mask,
  type NodeProps,
  ProgressBar,
  prefab,
  ScrollView,
  Sprite,
} from '../../engine/index.ts';
import uiRoot from '../../screens/GViewTop.prefab.tsx';
import { Fill } from '../../screens/kit/Fill.tsx';
import { BRIGHT, CONTENT_WIDTH, GAP, INK, MARGIN, QUIET } from '../../screens/kit/style.ts';
import { Backdrop, Caption, Dialog, Frame, Overlay, Stack, StartButton } from '../parts.tsx';
import { Loading } from './Loading.ts';
import { ServerAreaPanel } from './ServerAreaPanel.ts';

/** The filled part of the bar at 100 percent. */
const BAR_WIDTH = 500;
const AREA_TAGS = ['start_area_tag_0', 'start_area_tag_1', 'start_area_tag_2'] as const;

const Progress = () => (
  <Stack name="loading">
    <node name="tip" height={80}>
      <Caption name="lb_tip" wrap={640} />
    </node>
    <node name="bar" width={BAR_WIDTH + 30} height={58}>
      <Frame of="card" />
      <node width={BAR_WIDTH + 10} height={38}>
        <Frame of="bar" />
      </node>
      <ProgressBar bar={at('fill', Sprite)} />
      <node name="fill" width={BAR_WIDTH} height={28} anchorX={0} x={-BAR_WIDTH / 2}>
        <Frame of="bar_fill_honey" />
      </node>
    </node>
    <node height={30}>
      <Caption name="label" look="small" color={QUIET} />
    </node>
  </Stack>
);

const AreaEntry = () => (
  <node name="server" width={CONTENT_WIDTH} height={96}>
    <Frame of="button_sky" />
    <Button />
    <Caption name="lb_name" look="button" color={INK} maxWidth={340} y={4} />
    <node name="tags" x={236} y={4}>
      {AREA_TAGS.map((text) => (
        <node width={96} height={44} active={false}>
          <Frame of="well" />
          <Caption text={text} look="small" color={BRIGHT} maxWidth={80} />
        </node>
      ))}
    </node>
  </node>
);

const Link = ({ children, ...place }: NodeProps) => (
  <node width={200} height={88} {...place}>
    <node width={200} height={60}>
      <Frame of="well" />
    </node>
    {children}
  </node>
);

/** What the Pelvar build has to show. */
const Notices = () => (
  <node name="notices" active={false}>
    <Fill />
    <node height={88}>
      <Align middleX={0} top={MARGIN.side} safe />
      <Layout fit spacingX={GAP.usual} />
      <Link name="btn_age_tips">
        <Button handlers={[handler(Loading, 'onClickAgeTipsShow')]} />
        <Caption text="start_age_title" look="small" />
      </Link>
      <Link name="btn_service">
        <Button handlers={[handler(Loading, 'onClickCustomerService')]} />
        <Caption text="start_service" look="small" />
      </Link>
    </node>
    <Caption text="start_healthy_play" look="small" color={QUIET} wrap={680}>
      <Align middleX={0} top={310} safe />
    </Caption>
  </node>
);

const Filing = () => (
  <Link name="btn_filing" active={false}>
    <Align middleX={0} top={MARGIN.side} safe />
    <Button handlers={[handler(Loading, 'beianLink')]} />
    <Caption text="start_filing" look="small" />
  </Link>
);

export default prefab('load', 'scene/load', () => (
  <node name="load">
    <Loading
      pfRoot={uiRoot}
      ndLoading={at('loading')}
      label={at('label', Label)}
      lbTip={at('lb_tip', Label)}
      progressBar={at('bar', ProgressBar)}
      areaPanel={at('server_area', ServerAreaPanel)}
      ndCurServer={at('cur_server')}
      ndRetry={at('retry')}
      lbRetry={at('lb_retry', Label)}
      ndNotices={at('notices')}
      ndFiling={at('btn_filing')}
      ndPanelAgeTips={at('age_tips')}
    />
    <Backdrop />
    <Stack name="foot" anchorY={0}>
      <Align middleX={0} bottom={MARGIN.bottom} safe />
      <node name="cur_server" width={360} height={56} active={false}>
        <Frame of="well" />
        <Caption color={BRIGHT} maxWidth={320} />
      </node>
      <Progress />
      <Stack name="retry" active={false}>
        <Caption name="lb_retry" wrap={640} />
        <StartButton name="btn_retry" text="start_retry" tap={handler(Loading, 'onClickRetry')} />
      </Stack>
    </Stack>
    <Notices />
    <Filing />
    <node name="middle">
      <Fill />
      <Dialog name="server_area" title="start_select_server" active={false}>
        <ServerAreaPanel ndServers={at('servers')} ndWindow={at('window')} />
        <node name="window" width={CONTENT_WIDTH}>
          <Mask />
          <ScrollView content={at('servers')} />
          <Stack name="servers" width={CONTENT_WIDTH} anchorY={1}>
            <AreaEntry />
          </Stack>
        </node>
      </Dialog>
    </node>
    <Overlay name="age_tips" active={false}>
      <Dialog title="start_age_title">
        <Caption text="start_age_text" wrap={570} />
        <StartButton name="btn_age_close" text="start_close" tap={handler(Loading, 'onClickAgeTipsClose')} />
      </Dialog>
    </Overlay>
  </node>
));
