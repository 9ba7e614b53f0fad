import { at, InputFallback, Sprite } from '../../engine/index.ts';
import { Fill } from '../../screens/kit/Fill.tsx';
import { MovePad } from './MovePad.ts';

/** The floating joystick; it takes the touches that nothing else wants, anywhere on its parent. */
export const Joystick = () => (
  <node name="joystick">
    <Fill />
    <InputFallback />
    <MovePad virtualPad={at('pad')} ctrlNode={at('knob')} arrow={at('arrow')} />
    <node name="pad">
      <Sprite frame="texture/ui/joystick_base" />
      <node name="arrow">
        <node x={134} angle={-90}>
          <Sprite frame="texture/ui/joystick_arrow" />
        </node>
      </node>
      <node name="knob">
        <Sprite frame="texture/ui/joystick_knob" />
      </node>
    </node>
  </node>
);
