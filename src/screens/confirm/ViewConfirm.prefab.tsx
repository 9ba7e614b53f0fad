import { at, Button, handler, Label, Layout, prefab, RichText } from '../../engine/index.ts';
import { CptAdShow } from '../ads/CptAdShow.ts';
import {
  Action,
  Column,
  FullScreen,
  GAP,
  Icon,
  JellyButton,
  Panel,
  Row,
  SafeArea,
  ScrollCard,
  Text,
} from '../kit/index.ts';
import { ViewConfirm } from './ViewConfirm.ts';

const TEXT_WIDTH = 570;

export default prefab('game', 'prefab/ui/view/ViewConfirm', () => (
  <FullScreen tap={handler(ViewConfirm, 'onClickBlank')}>
    <ViewConfirm
      m_lbTitle={at('lb_title', Label)}
      m_ndTips={at('lb_tips1')}
      m_rtTips={at('lb_tips1', RichText)}
      m_ndSV={at('SV')}
      m_ndContent={at('Content')}
      m_rtTips2={at('lb_tips2', RichText)}
      m_lyButton={at('layout', Layout)}
      m_lbConfirm={at('lb_confirm', Label)}
      m_ndBtnCancel={at('btn_cancel')}
      m_lbCancel={at('lb_cancel', Label)}
      m_ndAd={at('tag_ad')}
      m_ndPanel={at('panel')}
      m_btnBlank={at('blank', Button)}
      confirmButton={at('btn_confirm', JellyButton)}
    />
    <SafeArea>
      <Panel position="middle" gap={GAP.far}>
        <Text name="lb_tips1" rich wrap={TEXT_WIDTH} />
        <ScrollCard name="SV" content="Content" active={false}>
          <Column name="Content" anchorY={1}>
            <Text name="lb_tips2" rich wrap={TEXT_WIDTH} />
          </Column>
        </ScrollCard>
        <Row name="layout">
          <Action name="btn_cancel" colour="sky" tap={handler(ViewConfirm, 'onClickCancel')} />
          <Action name="btn_confirm" isFinal tap={handler(ViewConfirm, 'onClickConfirm')}>
            <node name="tag_ad" active={false} x={124} y={34}>
              <CptAdShow />
              <Icon of="ads" size={56} />
            </node>
          </Action>
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
