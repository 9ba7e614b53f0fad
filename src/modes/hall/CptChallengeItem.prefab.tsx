import { at, BlockInput, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import {
  Action,
  ButtonText,
  CONTENT_WIDTH,
  GAP,
  Heading,
  Icon,
  OnMap,
  part,
  RedDot,
  Row,
  WELL,
} from '../../screens/kit/index.ts';
import { CptChallengeItem } from './CptChallengeItem.ts';

const HEIGHT = 184;
const TEXT_X = -128;

const card = prefab('game', 'prefab/ui/part/CptChallengeItem', () => (
  <node width={CONTENT_WIDTH} height={HEIGHT}>
    <CptChallengeItem
      background={at('background', Sprite)}
      icon={at('picture', Sprite)}
      title={at('lb_name', Label)}
      ticketRow={at('tickets')}
      ticketIcon={at('ticket', Sprite)}
      count={at('lb_count', Label)}
      drops={at('drops')}
      button={at('btn_start')}
      red={at('red')}
      lock={at('lock')}
      level={at('lb_level', Label)}
    />
    <node name="background">
      <Sprite frame="texture/ui/challenge/card_towers" />
    </node>
    <node name="picture" x={-218} y={-2}>
      <Sprite />
    </node>
    <ButtonText name="lb_name" align="left" x={TEXT_X} y={56} maxWidth={410} />
    <Row name="tickets" width={240} height={36} gap={GAP.near} x={TEXT_X + 120} y={12}>
      <Icon name="ticket" size={36} />
      <OnMap name="lb_count" maxWidth={196} />
    </Row>
    <Row name="drops" width={400} height={120} gap={GAP.usual} scale={0.55} x={TEXT_X + 110} y={-46} />
    <Action name="btn_start" text="btn_ch_start" width={170} x={210} y={-28} tap={handler(CptChallengeItem, 'onClick')}>
      <RedDot x={74} y={38} />
    </Action>
    <node name="lock" width={CONTENT_WIDTH} height={HEIGHT} active={false}>
      <BlockInput />
      <node width={CONTENT_WIDTH - 6} height={HEIGHT - 6} opacity={140}>
        <Shape color={WELL} radius={26} />
      </node>
      <node width={170} height={64} x={210} y={-28}>
        <Shape color={WELL} radius={32} />
        <node width={36} height={40} x={-50}>
          <Sprite frame="texture/ui/lock" sizeMode="custom" />
        </node>
        <Heading name="lb_level" x={22} maxWidth={100} />
      </node>
    </node>
  </node>
));

export default card;
export const challengeCard = part(CptChallengeItem, card);
