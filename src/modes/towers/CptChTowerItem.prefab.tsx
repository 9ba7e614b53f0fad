import { at, BlockInput, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import {
  Action,
  ButtonText,
  CONTENT_WIDTH,
  GAP,
  GOOD,
  Icon,
  OnMap,
  part,
  Row,
  Small,
  Text,
  WELL,
} from '../../screens/kit/index.ts';
import { CptChTowerItem } from './CptChTowerItem.ts';

const HEIGHT = 224;
const BUTTON = { x: 210, y: -52 };

const card = prefab('game', 'prefab/ui/part/CptChTowerItem', () => (
  <node width={CONTENT_WIDTH} height={HEIGHT}>
    <CptChTowerItem
      background={at('background', Sprite)}
      camp={at('camp', Sprite)}
      floorLabel={at('lb_floor', Label)}
      power={at('lb_power', Label)}
      foes={at('foes')}
      awards={at('awards')}
      button={at('btn_start')}
      lock={at('lock')}
      aheadMark={at('ahead')}
      clearedMark={at('cleared')}
    />
    <node name="background">
      <Sprite frame="texture/ui/challenge/floor0" />
    </node>
    <node name="foes" x={-234} y={-88} scaleX={-0.56} scaleY={0.56} />
    <Row width={250} height={44} gap={GAP.near} x={-164} y={76}>
      <Icon name="camp" size={40} />
      <ButtonText name="lb_floor" maxWidth={200} />
    </Row>
    <OnMap name="lb_power" align="right" x={292} y={20} maxWidth={340} />
    <node x={296} y={72} scale={0.52}>
      <Row name="awards" anchorX={1} height={120} gap={GAP.near} />
    </node>
    <Action name="btn_start" text="btn_ch_start" width={170} {...BUTTON} tap={handler(CptChTowerItem, 'onClick')} />
    <node name="lock" width={CONTENT_WIDTH} height={HEIGHT} active={false}>
      <BlockInput />
      <node width={CONTENT_WIDTH - 6} height={HEIGHT - 6} opacity={110}>
        <Shape color={WELL} radius={26} />
      </node>
      <node width={170} height={64} {...BUTTON}>
        <Shape color={WELL} radius={32} />
        <Row name="ahead" height={44} gap={GAP.near}>
          <node width={36} height={40}>
            <Sprite frame="texture/ui/lock" sizeMode="custom" />
          </node>
          <Small text="lb_ch_tower_next" maxWidth={100} />
        </Row>
        <Text name="cleared" text="lb_ch_tower_clear" color={GOOD} maxWidth={140} />
      </node>
    </node>
  </node>
));

export default card;
export const floorCard = part(CptChTowerItem, card);
