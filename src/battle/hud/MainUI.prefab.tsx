import { GD } from '../../base/define/GD.ts';
import { Align, at, BlockInput, handler, Label, Layout, NumberLabel, prefab, Sprite } from '../../engine/index.ts';
import { CptUid } from '../../screens/display/CptUid.ts';
import { Count, Fill, GAP, Icon, MARGIN, OnMap, RoundButton, SafeArea, Small } from '../../screens/kit/index.ts';
import { FlagLayers } from '../flags/FlagLayers.tsx';
import { Functions, Magics, MazeCamp, Offers, Slot, TeamButtons, TravelButtons } from './buttonGroups.tsx';
import { ChBossUI } from './ChBossUI.ts';
import { MainUI } from './MainUI.ts';
import { BossHealthBar, BossRun, CampPanel, GuardRun, StageTimer } from './runDisplays.tsx';

/** Left of the button "More", in the row of the resource bars. */
const ChestIndicator = () => (
  <node name="chest" width={72} height={92} active={false}>
    <Align right={104} top={0} />
    <Icon of="chest" size={60} y={8} />
    <Count name="cd" size={24} y={-30} />
    <OnMap name="lb_refresh" text="lb_refreshed" y={-30} maxWidth={84} />
  </node>
);

export default prefab('game', 'prefab/ui/cpt/CptMainUI', () => (
  <node>
    <Fill />
    <MainUI
      ndRes={at('res')}
      ndTask={at('task')}
      ndWorldFlag={at('world_flag')}
      timer={at('maze_time')}
      spTime={at('time_fill', Sprite)}
      lbTime={at('time_left', NumberLabel)}
      ltBtn={at('left_top')}
      rtBtn={at('right_top')}
      lbBtn={at('left_bottom')}
      rbBtn={at('right_bottom')}
      rbBtn2={at('right_bottom2')}
      pauseBtn={at('btn_pause')}
      magicBtn={at('magics')}
      buildingBtnNode={at('in_town')}
      ndGuard={at('guard')}
      bossUI={at('boss', ChBossUI)}
      campUI={at('camp_panel')}
      lbCamp={at('lb_camp', Label)}
      lbCampTime={at('camp_time', NumberLabel)}
      effCampBtn={at('btn_efficient')}
      ndChest={at('chest')}
      lbChestTime={at('cd', NumberLabel)}
      ndHasChest={at('lb_refresh')}
      playerId={at('uid')}
    />
    <FlagLayers />
    <node name="top_band" height={MARGIN.top + 92}>
      <Align left={0} right={0} top={0} safe />
      <BlockInput />
    </node>
    <SafeArea>
      <node name="res" width={156} anchorY={1}>
        <Align left={14} top={110} />
        <Layout type="vertical" fit spacingY={GAP.near} />
      </node>
      <node name="task" width={296} height={120}>
        <Align left={0} top={264} />
        <Slot name="main_task_panel" of="CptMainTask" func={GD.FuncId.MainTask} width={296} />
      </node>
      <ChestIndicator />
      <StageTimer />
      <BossRun />
      <GuardRun />
      <BossHealthBar />
      <Offers />
      <TeamButtons />
      <TravelButtons />
      <MazeCamp />
      <Magics />
      <Functions />
      <RoundButton
        name="btn_pause"
        icon="portal"
        caption="icon_exit"
        colour="coral"
        active={false}
        tap={handler(MainUI, 'onClickExitMaze')}
      >
        <Align right={2} top={-6} />
      </RoundButton>
      <node name="developer" height={120}>
        <Align middleX={0} bottom={0} />
        <Layout fit />
        <Slot name="btn_gm" of="BtnGM" />
        <Slot name="btn_speed" of="GameSpeed" active={false} />
      </node>
      <Small name="uid" opacity={150}>
        <Align middleX={0} bottom={-24} />
        <CptUid />
      </Small>
    </SafeArea>
    <CampPanel />
  </node>
));
