import { Animation, at, type Clip, Label, ProgressBar, prefab, Sprite } from '../../engine/index.ts';
import { Bar, Finger, Heading, Icon, INK, Text } from '../../screens/kit/index.ts';
import { CptMainTask } from './CptMainTask.ts';

const SIZE = { width: 296, height: 120 };
const TWINKLE_SECONDS = 1.5;

const STARS = [
  { x: -136, y: 50 },
  { x: 138, y: 44 },
  { x: 120, y: -50 },
];

/** The stars grow and shrink in turn. */
const twinkle: Clip = {
  seconds: TWINKLE_SECONDS,
  tracks: Object.fromEntries(
    STARS.map((_, index) => {
      const pulse = [0, 0.6, 0].map((size, step) => [index * 0.35 + step * 0.4, size] as const);
      return [`star${index}`, { scaleX: pulse, scaleY: pulse }];
    }),
  ),
};

export default prefab('game', 'prefab/ui/cpt/CptMainTask', () => (
  <node {...SIZE}>
    <CptMainTask
      text={at('lb_task', Label)}
      icon={at('task_icon', Sprite)}
      progressArea={at('progress')}
      bar={at('task_bar', ProgressBar)}
      barLabel={at('lb_task_bar', Label)}
      rewardArea={at('reward')}
      rewardHolder={at('reward_box')}
      pointer={at('teach_finger')}
    />
    <node name="progress" {...SIZE}>
      <Sprite frame="texture/ui/button_violet" type="sliced" />
      <Icon name="task_icon" size={62} x={-106} y={2} />
      <Bar name="task_bar" colour="honey" width={216} x={28} y={-25} scale={0.9} />
      <node name="go" x={120} y={-25} scale={0.44}>
        <Sprite frame="texture/ui/next" />
      </node>
    </node>
    <node name="reward" {...SIZE} active={false}>
      <Sprite frame="texture/ui/button_honey" type="sliced" />
      <Animation clips={{ twinkle }} auto="twinkle" />
      <node name="reward_box" x={-107} y={2} scale={0.54} />
      <Heading text="btn_get_reward" color={INK} x={32} y={-24} maxWidth={200} />
      {STARS.map((place, index) => (
        <node name={`star${index}`} {...place}>
          <Sprite frame="texture/ui/star_on" />
        </node>
      ))}
      <node x={116} y={-30} scale={0.8}>
        <Finger active={false} />
      </node>
    </node>
    <Text name="lb_task" color={INK} maxWidth={204} x={31} y={23} />
  </node>
));
