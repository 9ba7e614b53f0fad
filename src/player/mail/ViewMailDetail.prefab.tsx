import { at, handler, Label, Layout, prefab, RichText } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Heading,
  Panel,
  Picture,
  SafeArea,
  ScrollArea,
  ScrollCard,
  Section,
  Text,
} from '../../screens/kit/index.ts';
import { ViewMailDetail } from './ViewMailDetail.ts';

const LEFT = -CONTENT_WIDTH / 2;
const TEXT_WIDTH = CONTENT_WIDTH - 2 * GAP.far;

export default prefab('game', 'prefab/ui/view/ViewMailDetail', () => (
  <FullScreen>
    <ViewMailDetail
      subject={at('lb_subject', Label)}
      body={at('lb_body', RichText)}
      bodyCard={at('letter')}
      attachmentArea={at('attachments')}
      boxes={at('boxes')}
      unreadableHint={at('lb_unreadable')}
      confirmText={at('lb_confirm', Label)}
    />
    <SafeArea>
      <Panel title="title_mail" position="middle" close={handler(ViewMailDetail, 'onClickBack')}>
        <node width={CONTENT_WIDTH} height={64}>
          <Picture of="social/letter" x={LEFT + 42} scale={0.8} angle={8} />
          <Heading name="lb_subject" color={BRIGHT} align="left" x={LEFT + 96} maxWidth={520} />
        </node>
        <ScrollCard name="letter" content="page" height={500}>
          <Column name="page" anchorY={1}>
            <Text name="lb_body" rich align="left" anchorX={0.5} wrap={TEXT_WIDTH} />
          </Column>
        </ScrollCard>
        <Column name="attachments" gap={GAP.near}>
          <Section text="lb_mail_attachments" />
          <ScrollArea name="box_area" content="boxes" grows="right" width={CONTENT_WIDTH} height={140}>
            <Layout fit spacingX={GAP.usual} paddingLeft={GAP.near} paddingRight={GAP.near} />
          </ScrollArea>
        </Column>
        <Text name="lb_unreadable" text="lb_mail_unreadable" color={BRIGHT} wrap={TEXT_WIDTH} />
        <Action name="btn_confirm" width={CONTENT_WIDTH} tap={handler(ViewMailDetail, 'onClickBack')} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
