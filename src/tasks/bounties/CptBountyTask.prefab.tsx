import { AD } from '../../base/define/AD.ts';
import { at, BlockInput, handler, Label, prefab, Shape, Sprite } from '../../engine/index.ts';
import { Action, Card, CONTENT_WIDTH, Heading, Icon, part, QUIET, Row, Text, WELL } from '../../screens/kit/index.ts';
import { CptBountyTask } from './CptBountyTask.ts';

const HEIGHT = 176;
const LOWER_ROW = -26;
const BUTTON = { x: 210, y: LOWER_ROW, width: 172 };
const RIBBONS = [1, 2, 3, 4].map((number) => AD.Path.TaskRare + number);

const slot = prefab('game', 'prefab/ui/part/CptBountyTask', () => (
  <Card height={HEIGHT}>
    <CptBountyTask
      offer={at('offer')}
      emptyNote={at('empty')}
      ribbon={at('ribbon', Sprite)}
      ribbons={RIBBONS}
      title={at('lb_name', Label)}
      goal={at('lb_goal', Label)}
      rewards={at('rewards')}
      acceptButton={at('btn_accept')}
      claimButton={at('btn_claim')}
      giveUpButton={at('btn_give_up')}
      mask={at('mask')}
    />
    <node name="offer">
      <node name="ribbon" x={-204} y={52} scale={0.92}>
        <Sprite frame={RIBBONS[0]} />
      </node>
      <Heading name="lb_name" align="left" x={-98} y={52} maxWidth={390} />
      <Row name="rewards" anchorX={0} x={-296} y={LOWER_ROW} height={120} gap={10} scale={0.74} />
      <Text name="lb_goal" color={QUIET} align="left" x={-98} y={LOWER_ROW} wrap={214} />
      <Action name="btn_accept" text="btn_bounty_accept" {...BUTTON} tap={handler(CptBountyTask, 'onClickAccept')} />
      <Action name="btn_claim" text="btn_get_reward" {...BUTTON} tap={handler(CptBountyTask, 'onClickClaim')} />
      <Action
        name="btn_give_up"
        text="btn_bounty_give_up"
        colour="coral"
        {...BUTTON}
        tap={handler(CptBountyTask, 'onClickGiveUp')}
      />
      <node name="mask" width={CONTENT_WIDTH} height={HEIGHT} opacity={150}>
        <Shape color={WELL} radius={26} />
        <BlockInput />
      </node>
    </node>
    <Row name="empty" height={HEIGHT}>
      <Icon of="bounty" opacity={150} />
      <Text text="lb_bounty_empty" color={QUIET} />
    </Row>
  </Card>
));

export const bountySlot = part(CptBountyTask, slot);
export default slot;
