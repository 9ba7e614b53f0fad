import { Align, at, Button, handler, Layout, prefab, Sprite, WebView } from '../../engine/index.ts';
import { CONTENT_WIDTH, GAP, INK } from '../../screens/kit/style.ts';
import { Caption, Dialog, Frame, Overlay, StartButton } from '../parts.tsx';
import { CptRichTextClick } from './CptRichTextClick.ts';
import { ViewAgree } from './ViewAgree.ts';

export default prefab('main', 'tap/ViewAgree', () => (
  <Overlay name="ViewAgree">
    <ViewAgree />
    <Dialog title="start_agree_title">
      <node name="paper" width={CONTENT_WIDTH}>
        <Frame of="title" />
        <Layout type="vertical" fit paddingTop={36} paddingBottom={40} />
        <Caption name="notice" rich color={INK} wrap={540}>
          <CptRichTextClick m_ndWeb={at('web')} m_wv={at('page', WebView)} />
        </Caption>
      </node>
      <node name="answers" height={96}>
        <Layout fit spacingX={GAP.usual} />
        <StartButton
          name="btn_exit"
          text="start_decline"
          colour="sky"
          width={280}
          tap={handler(ViewAgree, 'onClickExit')}
        />
        <StartButton name="btn_agree" text="start_agree" width={280} tap={handler(ViewAgree, 'onClickAgree')} />
      </node>
    </Dialog>
    <Overlay name="web" active={false}>
      <node name="page">
        <Align left={16} right={16} top={150} bottom={28} safe />
        <WebView />
      </node>
      <node name="btn_close" width={92} height={92}>
        <Align right={16} top={44} safe />
        <Sprite frame="load:texture/ui/close" />
        <Button handlers={[handler(CptRichTextClick, 'onClickCloseWebView', '', 'notice')]} />
      </node>
    </Overlay>
  </Overlay>
));
