import { AD } from '../../base/define/AD.ts';
import { at, handler, Label, type NodeProps, ProgressBar, prefab, Sprite } from '../../engine/index.ts';
import { Action, Bar, Card, CONTENT_WIDTH, OnMap, part, Text } from '../../screens/kit/index.ts';
import { CptTask } from './CptTask.ts';

const TEXT = { left: -200, width: 330 };
const BUTTON = { x: 220, width: 152 };

/** The icon of activity points. */
export const Medal = (place: NodeProps) => (
  <node width={72} height={72} {...place}>
    <Sprite frame={AD.Path.TaskProgress} sizeMode="custom" />
  </node>
);

export const taskRowFields = () => ({
  text: at('lb_text', Label),
  points: at('lb_points', Label),
  bar: at('bar', ProgressBar),
  barLabel: at('lb_bar', Label),
  stateNodes: [at('btn_claim'), at('btn_go'), at('claimed')],
});

/** The root of a task's row. Its children are a `CptTask` and the icon of its points. */
export const TaskCard = ({ children }: NodeProps) => (
  <Card width={CONTENT_WIDTH} height={120}>
    {children}
    <OnMap name="lb_points" x={-256} y={-34} />
    <Text name="lb_text" align="left" x={TEXT.left} y={25} maxWidth={TEXT.width} />
    <Bar x={TEXT.left + TEXT.width / 2} y={-23} width={TEXT.width} />
    <Action name="btn_claim" text="btn_get_reward" {...BUTTON} tap={handler(CptTask, 'onClickClaim')} />
    <Action name="btn_go" text="btn_go" colour="sky" {...BUTTON} tap={handler(CptTask, 'onClickGo')} />
    <node name="claimed" x={BUTTON.x} scale={1.6}>
      <Sprite frame="texture/ui/tick" />
    </node>
  </Card>
);

const row = prefab('game', 'prefab/ui/part/CptTask', () => (
  <TaskCard>
    <CptTask {...taskRowFields()} />
    <Medal x={-256} y={12} />
  </TaskCard>
));

export const taskRow = part(CptTask, row);
export default row;
