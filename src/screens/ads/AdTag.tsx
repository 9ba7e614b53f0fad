import { at, handler, Label, Layout, type NodeProps } from '../../engine/index.ts';
import { Action, BRIGHT, Card, Column, GAP, Heading, Icon, QUIET, Row, Small, Space } from '../kit/index.ts';
import { CptTagAd } from './CptTagAd.ts';

const WIDTH = 580;
const TEXT_WIDTH = WIDTH - 80 - GAP.usual;

/** The ad-free offer on screens with a rewarded ad. Its height follows its content. */
export const AdTag = ({ name = 'tag_ad', ...place }: NodeProps) => (
  <Card name={name} {...place}>
    <CptTagAd
      btnBuy={at('btn_ad_buy')}
      btnTry={at('btn_ad_try')}
      lbPrice={at('lb_ad_buy', Label)}
      lbCD={at('lb_ad_time', Label)}
      ndTip={at('lb_ad_tip')}
    />
    <Layout type="vertical" fit spacingY={GAP.near} paddingTop={GAP.usual} paddingBottom={GAP.usual} />
    <Row width={WIDTH}>
      <Icon of="quiet_time" />
      <Column gap={4} width={TEXT_WIDTH}>
        <Row width={TEXT_WIDTH}>
          <Heading text="time_name_0" color={BRIGHT} />
          <Space />
          <Small name="lb_ad_time" color={QUIET} />
        </Row>
        <Small name="lb_ad_tip" text="time_desc_0" align="left" x={-TEXT_WIDTH / 2} maxWidth={TEXT_WIDTH} />
      </Column>
    </Row>
    <Row>
      <Action
        name="btn_ad_try"
        text="btn_ad_try"
        colour="sky"
        isFinal
        tap={handler(CptTagAd, 'onClickTry', '', name)}
      />
      <Action name="btn_ad_buy" tap={handler(CptTagAd, 'onClickBuy', '', name)} />
    </Row>
  </Card>
);
