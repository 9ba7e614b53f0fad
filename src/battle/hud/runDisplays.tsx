// What the heads-up display shows only in a maze run, in a boss fight or in the camp.
import {
  Align,
  at,
  BlockInput,
  handler,
  Label,
  Layout,
  type NodeProps,
  NumberLabel,
  ProgressBar,
  Sprite,
} from '../../engine/index.ts';
import {
  Action,
  Bar,
  Count,
  Fill,
  GAP,
  Heading,
  Icon,
  OnMap,
  Row,
  SafeArea,
  Space,
  ThinBar,
} from '../../screens/kit/index.ts';
import { BossHealth } from './BossHealth.ts';
import { ChBossUI } from './ChBossUI.ts';
import { GuardUI } from './GuardUI.ts';
import { MainUI } from './MainUI.ts';

export const StageTimer = () => (
  <node name="maze_time" width={92} height={92} active={false}>
    <Align left={8} top={124} />
    <Sprite frame="texture/ui/level_ring" />
    <node name="time_fill">
      <Sprite frame="texture/ui/level_ring_fill" type="filled" fillType="radial" fillStart={0.25} />
    </node>
    <Count name="time_left" size={30} />
    <Icon of="hourglass" size={40} x={36} y={-32} />
  </node>
);

/** A dark plate with an ember edge. */
const BossPlate = ({ children, ...place }: NodeProps) => (
  <node height={68} {...place}>
    <Sprite frame="texture/ui/bar_boss" type="sliced" />
    {children}
  </node>
);

export const BossHealthBar = () => (
  <node name="boss_health" width={364} height={68}>
    <Align right={0} top={334} />
    <BossHealth
      plate={at('boss_plate')}
      nameLabel={at('lb_boss_name', Label)}
      bar={at('boss_health_bar', ProgressBar)}
    />
    <BossPlate name="boss_plate" width={364} active={false}>
      <Icon of="boss" size={68} x={-150} y={4} />
      <OnMap name="lb_boss_name" align="left" x={-110} y={11} maxWidth={262} />
      <ThinBar name="boss_health_bar" colour="coral" width={270} x={23} y={-13} />
    </BossPlate>
  </node>
);

const REWARD_BAR = 500;

const Stars = ({ name, frame }: { name: string; frame: string }) => (
  <node name={name} width={REWARD_BAR - 10} x={-44}>
    <node width={50} height={50}>
      <Sprite frame={`texture/ui/${frame}`} sizeMode="custom" />
    </node>
  </node>
);

export const BossRun = () => (
  <node name="boss" active={false}>
    <Align middleX={0} top={150} />
    <ChBossUI
      lbDmg={at('boss_damage', NumberLabel)}
      lbTime={at('boss_time', NumberLabel)}
      ndChest={at('boss_reward')}
      spChest={at('boss_bar', ProgressBar)}
      ndStarBg={at('star_bg')}
      ndStar={at('stars')}
      lbChest={at('boss_chests', NumberLabel)}
    />
    <BossPlate width={590}>
      <Layout spacingX={GAP.near} paddingLeft={28} paddingRight={30} />
      <Heading text="lb_dmg" maxWidth={160} />
      <Count name="boss_damage" size={36} />
      <Space />
      <Icon of="time" size={42} />
      <Count name="boss_time" size={32} />
    </BossPlate>
    <node name="boss_reward" y={-76}>
      <Bar name="boss_bar" colour="honey" width={REWARD_BAR} x={-44} />
      <Stars name="star_bg" frame="star_off" />
      <Stars name="stars" frame="star_on" />
      <Icon of="chest" size={68} x={266} y={4} />
      <Count name="boss_chests" size={28} x={288} y={-24} />
    </node>
  </node>
);

export const GuardRun = () => (
  <node name="guard" active={false}>
    <Align middleX={50} top={144} />
    <GuardUI
      lbLv={at('lb_guard_exp', Label)}
      ndExp={at('guard_exp', ProgressBar)}
      lbWave={at('lb_wave', Label)}
      lbWaveCD={at('lb_wave_cd', Label)}
      ndHp={at('guard_hp', ProgressBar)}
    />
    <Bar name="guard_hp" colour="teal" width={510} x={24} />
    <Icon of="lantern_gifts" size={64} x={-236} y={4} />
    <Bar name="guard_exp" colour="honey" width={315} x={-74} y={-52} />
    <node width={170} height={44} x={194} y={-52}>
      <Sprite frame="texture/ui/pill_small" type="sliced" />
      <Icon of="foe" size={50} x={-62} />
      <OnMap name="lb_wave" x={16} />
    </node>
    <OnMap name="lb_wave_cd" align="right" x={279} y={-98} maxWidth={400} />
  </node>
);

/** It takes all touches: the leader stays by the fire. */
export const CampPanel = () => (
  <node name="camp_panel" active={false}>
    <Fill />
    <BlockInput />
    <SafeArea name="camp_area">
      <node name="camp_clock" width={372} height={124}>
        <Sprite frame="texture/ui/panel" type="sliced" />
        <Align right={0} top={116} />
        <Icon of="camp" size={88} x={-128} y={2} />
        <Heading name="lb_camp" x={44} y={22} maxWidth={240} />
        <Icon of="time" size={42} x={-26} y={-22} />
        <Count name="camp_time" size={36} anchorX={0} x={4} y={-22} />
      </node>
      <Row>
        <Align middleX={0} bottom={8} />
        <Action name="btn_efficient" text="btn_efficient_camp" tap={handler(MainUI, 'onClickEfficientCamp')} />
        <Action name="btn_camp_end" text="btn_end_camp" colour="sky" tap={handler(MainUI, 'onClickCampEnd')} />
      </Row>
    </SafeArea>
  </node>
);
