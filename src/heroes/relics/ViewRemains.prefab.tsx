import { at, Button, handler, Label, prefab, RichText, Shape, Sprite } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Glow,
  Heading,
  Icon,
  Panel,
  Picture,
  QUIET,
  Rays,
  Row,
  Small,
  Text,
  Title,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { GearSlot, Slot } from '../gear/GearSlot.tsx';
import { SceneAbove } from '../gear/layout.tsx';
import { ViewRemains } from './ViewRemains.ts';

const PLACES = [
  [-226, 340],
  [226, 340],
  [-254, 170],
  [254, 170],
];
const FLOOR = 0x5a3e9e;
const levelUp = handler(ViewRemains, 'onClickLevelUp');

const Scene = () => (
  <node>
    <Rays y={280} opacity={150} />
    <node width={1300} height={280}>
      <Shape color={FLOOR} round />
    </node>
    <node name="active_light" y={292}>
      <Glow size={360} tint={BRIGHT} opacity={255} />
    </node>
    <Picture of="gear/shrine" y={58} />
    <node name="model" y={204} scale={2.1} />
    {PLACES.map(([x, y], index) => (
      <Slot name={`slot${index}`} x={x} y={y} />
    ))}
  </node>
);

const Carrier = () => (
  <Card name="btn_hero" height={128}>
    <Button handlers={[handler(ViewRemains, 'onClickChangeHero')]} />
    <Well width={100} height={100} x={-244} />
    <node name="hero_area">
      <node name="hero_box" x={-244} y={-2} scale={0.84} />
      <Heading name="lb_hero_name" align="left" x={-172} y={22} maxWidth={380} />
      <Picture of="power" x={-154} y={-22} scale={0.44} />
      <Heading name="lb_hero_power" color={BRIGHT} align="left" x={-126} y={-22} />
      <Picture of="arrow" x={276} />
    </node>
    <node name="add_tag">
      <Picture of="plus" x={-244} scale={1.6} />
      <Heading text="remains_choose_hero" align="left" x={-172} maxWidth={420} />
      <Picture of="arrow" x={276} />
    </node>
    <node name="lock_tag">
      <Picture of="lock" x={-244} />
      <Text text="remains_hero_locked" color={QUIET} align="left" x={-172} wrap={450} />
    </node>
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewRemains', () => (
  <FullScreen behind="wall">
    <ViewRemains
      nameLabel={at('lb_title', Label)}
      slots={PLACES.map((_, index) => at(`slot${index}`, GearSlot))}
      modelArea={at('model')}
      activeLight={at('active_light')}
      levelLabel={at('lb_level', Label)}
      mainTag={at('main_tag', Sprite)}
      mainLabel={at('lb_main', Label)}
      tipsLabel={at('lb_tips', RichText)}
      heroHolder={at('hero_box')}
      heroArea={at('hero_area')}
      heroName={at('lb_hero_name', Label)}
      heroPower={at('lb_hero_power', Label)}
      addTag={at('add_tag')}
      lockTag={at('lock_tag')}
      limitLabel={at('lb_limit', Label)}
      activateButton={at('btn_activate')}
      levelUpButton={at('btn_level_up')}
      topLevelNote={at('top_level')}
      cost={at('cost', CptCost)}
    />
    <SceneAbove scene={<Scene />}>
      <Panel isName close={handler(ViewRemains, 'onClickBack')} gap={12}>
        <Row gap={GAP.near}>
          <Well width={160} height={88}>
            <Heading name="lb_level" />
          </Well>
          <Well width={212} height={88}>
            <Icon name="main_tag" size={52} x={-62} />
            <Heading name="lb_main" x={28} maxWidth={124} />
          </Well>
          <Action
            name="btn_entries"
            text="btn_gear_bonuses"
            colour="sky"
            width={232}
            tap={handler(ViewRemains, 'onClickedEntryDetail')}
          />
        </Row>
        <Well height={136}>
          <Picture of="main/remains/remains_on" x={-254} scale={0.85} />
          <Text name="lb_tips" rich align="left" x={-200} wrap={490} />
        </Well>
        <Carrier />
        <Small name="lb_limit" color={QUIET} maxWidth={CONTENT_WIDTH} />
        <Action name="btn_activate" text="remains_btn_activate" width={CONTENT_WIDTH} tap={levelUp} />
        <Action
          name="btn_level_up"
          text="remains_btn_level_up"
          cost="cost"
          isFinal={false}
          width={CONTENT_WIDTH}
          tap={levelUp}
        />
        <Well name="top_level" height={96}>
          <Title text="lb_lv_max" color={BRIGHT} />
        </Well>
      </Panel>
    </SceneAbove>
  </FullScreen>
));
