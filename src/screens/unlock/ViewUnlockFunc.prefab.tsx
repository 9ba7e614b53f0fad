import { at, handler, Label, prefab, RichText, Shape, Sprite } from '../../engine/index.ts';
import {
  BRIGHT,
  Confetti,
  Fill,
  FullScreen,
  Heading,
  QUIET,
  Rays,
  RoundButton,
  Text,
  Title,
  TitleLabel,
  WELL,
} from '../kit/index.ts';
import { ViewUnlockFunc } from './ViewUnlockFunc.ts';

const STAGE_Y = 130;

export default prefab('game', 'prefab/ui/view/ViewUnlockFunc', () => (
  <FullScreen behind="nothing" tap={handler(ViewUnlockFunc, 'onClickReveal')}>
    <ViewUnlockFunc
      panel={at('panel')}
      badge={at('badge')}
      icon={at('icon', Sprite)}
      cardArea={at('card')}
      burst={at('burst')}
      nameLabel={at('lb_name', Label)}
      textLabel={at('rt_text', RichText)}
    />
    <node name="panel">
      <Fill />
      <node name="night" opacity={248}>
        <Fill />
        <Shape color={WELL} />
      </node>
      <Rays y={STAGE_Y} />
      <node name="burst" y={STAGE_Y} width={360} height={360} tint={BRIGHT}>
        <Sprite frame="texture/ui/room/burst" sizeMode="custom" />
      </node>
      <Confetti y={850} />
      <node x={-230} y={STAGE_Y - 110}>
        <Sprite frame="texture/ui/room/cheer_pip" />
      </node>
      <node x={230} y={STAGE_Y - 110}>
        <Sprite frame="texture/ui/room/cheer_sprout" />
      </node>
      <node name="card" y={STAGE_Y + 110} scale={0.9} />
      <TitleLabel text="title_unlock_func" y={400} />
      <Title name="lb_name" color={BRIGHT} maxWidth={600} y={-130} />
      <Text name="rt_text" rich wrap={560} anchorY={1} y={-176} />
      <Heading text="lb_tap_to_go_on" color={QUIET} maxWidth={600} y={-480} />
    </node>
    <RoundButton name="badge" icon="goal" y={STAGE_Y} scale={2} />
  </FullScreen>
));
