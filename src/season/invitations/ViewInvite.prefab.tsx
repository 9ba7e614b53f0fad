import { GLOOBS } from '../../../content/art/rigs.ts';
import { GD } from '../../base/define/GD.ts';
import { at, EditBox, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import {
  Action,
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Heading,
  Panel,
  Picture,
  QUIET,
  RoundButton,
  SafeArea,
  Section,
  Small,
  Tag,
  Text,
  TOUCH,
  Well,
} from '../../screens/kit/index.ts';
import { CptVeskLabel } from '../../screens/language/CptVeskLabel.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { milestoneRow } from './CptInviteReward.prefab.tsx';
import { ViewInvite } from './ViewInvite.ts';

const milestones = listOf(milestoneRow);

const BODY = { width: CONTENT_WIDTH, height: 668 };
const BUTTON = { x: 222, width: 152 };
const TEXT = { x: -186, align: 'left', wrap: 320 } as const;

const TeaParty = () => (
  <Outdoors depth={96}>
    <Picture of="house/tree" x={-320} y={-10} scale={1.1} />
    <Picture of="house/bush" x={316} y={-16} />
    <Picture of="welcome/tea_table" y={-34} />
    <node x={-176} y={-44} scale={1.05}>
      <Keeper hero={GLOOBS.tilly.id} />
    </node>
    <node x={176} y={-44} scaleX={-1.05} scaleY={1.05}>
      <Keeper hero={GLOOBS.tansy.id} />
    </node>
    <Picture of="welcome/envelope" x={250} y={140} angle={-10} scale={0.7} motion={bobbing(12, 2.4)} />
  </Outdoors>
);

/** The upper line has the reward; the lower one the input, while the player can use it. */
const Binding = () => (
  <Card height={224}>
    <node name="bind_reward" x={-248} y={52} scale={0.8} />
    <Small name="lb_description" {...TEXT} y={52} />
    <Action name="btn_extra" text="btn_get_reward" {...BUTTON} y={54} tap={handler(ViewInvite, 'onClickGetExtra')} />
    <node name="extra_claimed" x={BUTTON.x} y={54} scale={1.6}>
      <Sprite frame="texture/ui/tick" />
    </node>
    <Tag name="too_late" text="invite_cannot_bind" x={BUTTON.x} y={54} angle={8} scale={1.15} />
    <Text name="lb_hint" color={QUIET} align="left" x={-292} y={-52} wrap={584} />
    <Well name="inviter" x={-80} y={-52} width={432} height={TOUCH}>
      <EditBox label={at('typed', Label)} />
      <node name="typed" width={388} height={60}>
        <Label size={30} align="left" overflow="clamp" />
        <CptVeskLabel m_iFont={GD.Font.Normal} />
      </node>
    </Well>
    <Action
      name="btn_bind"
      text="invite_bind"
      colour="sky"
      {...BUTTON}
      y={-52}
      tap={handler(ViewInvite, 'onClickBind')}
    />
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewInvite', () => (
  <FullScreen behind="wall">
    <ViewInvite
      ownNumber={at('lb_own_number', Label)}
      waiting={at('waiting')}
      waitingText={at('lb_waiting', Label)}
      retryButton={at('btn_retry')}
      content={at('content')}
      bindReward={at('bind_reward')}
      description={at('lb_description', Label)}
      hint={at('lb_hint', Label)}
      inviterInput={at('inviter', EditBox)}
      bindButton={at('btn_bind')}
      tooLateMark={at('too_late')}
      rewardButton={at('btn_extra')}
      claimedMark={at('extra_claimed')}
      list={milestones.ref}
    />
    <TeaParty />
    <SafeArea>
      <Panel title="invite_title" gap={GAP.near} close={handler(ViewInvite, 'onClickBack')}>
        <Well height={112}>
          <Heading name="lb_own_number" color={BRIGHT} align="left" x={-286} maxWidth={416} />
          <Action
            name="btn_copy"
            text="invite_copy"
            colour="sky"
            {...BUTTON}
            tap={handler(ViewInvite, 'onClickCopy')}
          />
          <RoundButton
            name="btn_tip"
            icon="help"
            colour="sky"
            x={-299}
            y={122}
            scale={0.9}
            tap={handler(ViewInvite, 'onClickTip')}
          />
        </Well>
        <Small text="invite_desc_0" color={QUIET} wrap={CONTENT_WIDTH} />
        <node {...BODY}>
          <Column name="waiting" gap={GAP.far} width={CONTENT_WIDTH}>
            <node width={240} height={180}>
              <Picture of="welcome/envelope" angle={6} scale={1.5} motion={bobbing(12, 2.4)} />
            </node>
            <Heading name="lb_waiting" maxWidth={CONTENT_WIDTH} />
            <Action name="btn_retry" text="start_retry" tap={handler(ViewInvite, 'onClickRetry')} />
          </Column>
          <Column name="content" gap={GAP.near} width={CONTENT_WIDTH} active={false}>
            <Section text="invite_line_0" />
            <Binding />
            <Section text="invite_line_1" />
            <milestones.Area width={CONTENT_WIDTH} height={340} />
          </Column>
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
