/*
 * Lays out the bubble of one work place: level, stars, speed bar, price and time, and the upgrade
 * button. A tap beside the panel closes it, while `BlockInput` keeps taps on the panel from doing
 * so. The component receives its nodes by name through `at`, so renaming a node means changing
 * both places. The panel has no position here, because the component sets it in every
 * `lateUpdate`.
 */
import { at, BlockInput, handler, Label, ProgressBar, prefab, Sprite } from '../../engine/index.ts';
import {
  Action,
  Bar,
  ButtonText,
  CloseButton,
  CostCell,
  FullScreen,
  GAP,
  JellyButton,
  Row,
} from '../../screens/kit/index.ts';
import { UIPopupAnim } from '../../screens/motion/UIPopupAnim.ts';
import { CptWorkPlaceDetail } from './CptWorkPlaceDetail.ts';
import { Figure, Piece } from './pieces.tsx';

/**
 * The component reads this size back to clamp the panel to the screen and to choose its side.
 */
const [WIDTH, HEIGHT] = [480, 356];
/**
 * Leaves 30 at each side: 420 wide, so x runs from -210 to 210.
 */
const INSIDE = WIDTH - 60;
/**
 * Star n lights while n is below the grade: grade 2 lights 0 and 1.
 */
const STARS = [0, 1, 2, 3];

const close = () => handler(CptWorkPlaceDetail, 'onClickBack');

export default prefab('game', 'prefab/ui/part/CptWorkPlaceDetail', () => (
  <FullScreen behind="nothing" tap={close()}>
    <CptWorkPlaceDetail
      panel={at('panel')}
      tail={at('tail')}
      lbLevel={at('lb_level', Label)}
      lbPrice={at('lb_price', Label)}
      lbTime={at('lb_time', Label)}
      stars={STARS.map((star) => at(`star${star}`))}
      jindu={at('bar', ProgressBar)}
      jiangli={at('faster')}
      button={at('btn_upgrade', JellyButton)}
      btLabel={at('lb_upgrade', Label)}
      upPrice={at('lb_count', Label)}
      priceTag={at('price')}
    />
    <node name="panel" width={WIDTH} height={HEIGHT}>
      <Sprite frame="texture/ui/panel" type="sliced" />
      <BlockInput />
      <UIPopupAnim />
      <Piece name="tail" of="tail" />
      <ButtonText name="lb_level" align="left" x={-INSIDE / 2 + GAP.near} y={124} />
      <Row name="star_bg" gap={2} height={40} x={40} y={124}>
        {STARS.map((star) => (
          <node>
            <Sprite frame="texture/ui/star_off" />
            <node name={`star${star}`}>
              <Sprite frame="texture/ui/star_on" />
            </node>
          </node>
        ))}
      </Row>
      <Bar width={INSIDE} y={68}>
        <Piece name="faster" of="faster" x={INSIDE / 2 - 20} />
      </Bar>
      <Figure icon="gloo_coin" label="lb_price" width={236} x={118 - INSIDE / 2} y={2} />
      <Figure icon="time" label="lb_time" width={172} x={INSIDE / 2 - 86} y={2} />
      <Action
        name="btn_upgrade"
        width={INSIDE}
        y={-96}
        price={<CostCell name="price" icon="gloo_coin" />}
        tap={handler(CptWorkPlaceDetail, 'onClickUpgrade')}
      />
      <CloseButton tap={close()} x={WIDTH / 2 - 40} y={HEIGHT / 2 - 24} />
    </node>
  </FullScreen>
));
