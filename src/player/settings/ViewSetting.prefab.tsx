import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab, Sprite, Toggle, ToggleGroup } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Grid,
  Heading,
  Icon,
  INK,
  NextButton,
  Panel,
  Picture,
  QUIET,
  SafeArea,
  Small,
  Text,
  TOUCH,
  Well,
} from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { OwnAvatar, OwnNameText } from '../profile/widgets.tsx';
import { CptSetting, SettingType } from './CptSetting.ts';
import { ViewSetting } from './ViewSetting.ts';

const LEFT = -CONTENT_WIDTH / 2;
const HALF = (CONTENT_WIDTH - GAP.near) / 2;
const CHOICE = { width: 112, height: TOUCH };

const SETTINGS: Record<SettingType, { name: string; icon: string }> = {
  [SettingType.Sound]: { name: 'sound', icon: 'music' },
  [SettingType.Se]: { name: 'se', icon: 'sound' },
  [SettingType.Effect]: { name: 'effect', icon: 'effects' },
  [SettingType.HitNum]: { name: 'hitnum', icon: 'numbers' },
};

const BUTTONS = [
  { name: 'btn_language', icon: 'language', text: 'title_language', method: 'onClickLanguage' },
  { name: 'btn_notice', icon: 'notice', text: 'title_notice', method: 'onClickNotice' },
  { name: 'btn_code', icon: 'code', text: 'btn_gift_code', method: 'onClickExchangeCode' },
  { name: 'btn_account', icon: 'account', text: 'btn_save_slots', method: 'onSwitchAccountClicked' },
  { name: 'btn_privacy', icon: 'help', text: 'btn_privacy', method: 'onOpenPrivacy' },
  { name: 'btn_logout', icon: 'account', text: 'lb_logout', method: 'onLogoutAccountClicked' },
] as const;

const Choice = ({ row, state, x }: { row: string; state: 'on' | 'off'; x: number }) => {
  const name = `${row}_${state}`;
  return (
    <node name={name} {...CHOICE} x={x}>
      <Toggle
        mark={at(`${name}_mark`)}
        unmark={at(`${name}_unmark`)}
        handlers={[handler(CptSetting, 'onClick', '', row)]}
      />
      <node name={`${name}_unmark`} {...CHOICE} scale={0.86}>
        <Sprite frame="texture/ui/button_off" type="sliced" />
      </node>
      <node name={`${name}_mark`} {...CHOICE}>
        <Sprite frame={`texture/ui/button_${state === 'on' ? 'honey' : 'coral'}`} type="sliced" />
      </node>
      <Heading text={`setting_${state}`} color={INK} y={4} maxWidth={80} />
    </node>
  );
};

const SettingRow = ({ type, name, icon }: { type: SettingType; name: string; icon: string }) => (
  <Card name={name} height={100}>
    <CptSetting m_iType={type} onToggle={at(`${name}_on`, Toggle)} offToggle={at(`${name}_off`, Toggle)} />
    <ToggleGroup />
    <Icon of={icon} size={60} x={LEFT + 52} />
    <Heading text={`setting_${name}`} align="left" x={LEFT + 100} maxWidth={260} />
    <Choice row={name} state="off" x={122} />
    <Choice row={name} state="on" x={242} />
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewSetting', () => (
  <FullScreen behind="wall">
    <ViewSetting
      uid={at('lb_uid', Label)}
      version={at('lb_version', Label)}
      switchButton={at('btn_account')}
      bindButton={at('btn_bind')}
      bindReward={at('lb_bind_reward')}
      codeButton={at('btn_code')}
      logoutButton={at('btn_logout')}
      privacyButton={at('btn_privacy')}
    />
    <Outdoors depth={90}>
      <Picture of="house/tree" x={270} y={-20} />
      <Picture of="house/fence" x={-270} y={-10} />
      <Picture of="house/bush" x={180} y={-34} />
      <node x={-200} y={-62} scale={1.15}>
        <Keeper hero={GLOOBS.tinker.id} workSeconds={5} />
      </node>
    </Outdoors>
    <SafeArea>
      <Panel title="title_setting" close={handler(ViewSetting, 'onClickBack')}>
        <Well height={112}>
          <OwnAvatar x={LEFT + 60} isClickable />
          <OwnNameText align="left" x={LEFT + 116} y={19} maxWidth={390} />
          <Text name="lb_uid" color={QUIET} align="left" x={LEFT + 116} y={-20} maxWidth={390} />
          <NextButton name="btn_profile" x={-LEFT - 58} tap={handler(ViewSetting, 'onClickProfile')} />
        </Well>
        <Column gap={GAP.near}>
          {Object.values(SettingType).map((type) => SettingRow({ type, ...SETTINGS[type] }))}
        </Column>
        <Grid columns={2} gap={GAP.near}>
          {BUTTONS.map(({ method, ...button }) => (
            <Action {...button} colour="sky" width={HALF} tap={handler(ViewSetting, method)} />
          ))}
          <Action
            name="btn_bind"
            icon="diamond"
            text="btn_bind_account"
            width={HALF}
            tap={handler(ViewSetting, 'onBindAccountClicked')}
          />
        </Grid>
        <Small name="lb_bind_reward" text="lb_bind_reward" color={BRIGHT} maxWidth={CONTENT_WIDTH} />
        <Small name="lb_version" color={QUIET} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
