import {
  at,
  Button,
  type ComponentHandler,
  handler,
  Label,
  type NodeProps,
  prefab,
  Sprite,
} from '../../engine/index.ts';
import { ButtonText, Cost, Finger, INK } from '../../screens/kit/index.ts';
import { InteractInfo } from './InteractInfo.ts';

const SIZE = { width: 216, height: 96 };

interface PanelButtonProps extends NodeProps {
  colour: 'honey' | 'sky';
  tap: ComponentHandler;
  /** The use button's sound depends on its action. */
  silent?: boolean;
}

const PanelButton = ({ colour, tap, silent = false, children, ...place }: PanelButtonProps) => (
  <node {...SIZE} y={SIZE.height / 2} {...place}>
    <Button handlers={[tap]} silent={silent} />
    <node name="light" {...SIZE}>
      <Sprite frame={`texture/ui/button_${colour}`} type="sliced" />
    </node>
    <node name="dark" {...SIZE} active={false}>
      <Sprite frame="texture/ui/button_disabled" type="sliced" />
    </node>
    {children}
  </node>
);

const CAPTION = { color: INK, maxWidth: SIZE.width - 40, y: 4 };
const FINGER = { x: 78, y: 26 };

/** Its origin is the middle of its lower edge. */
export default prefab('game', 'prefab/game/interact/info', () => (
  <node>
    <InteractInfo
      nOk={at('btn_put')}
      nOk2={at('btn_use')}
      nResInfo={at('put_in')}
      nInteract={at('use')}
      nRes={at('cost')}
      nFinger={at('finger_put')}
      nFinger2={at('finger_use')}
      useLabel={at('lb_use', Label)}
    />
    <node name="put_in">
      <Cost y={SIZE.height + 34} scale={1.1} />
      <PanelButton name="btn_put" colour="honey" tap={handler(InteractInfo, 'onPutResClicked')}>
        <ButtonText name="lb_put" text="btn_ia_put" {...CAPTION} />
      </PanelButton>
      <Finger name="finger_put" {...FINGER} />
    </node>
    <node name="use" active={false}>
      <PanelButton name="btn_use" colour="sky" tap={handler(InteractInfo, 'onInteractClicked')} silent>
        <ButtonText name="lb_use" {...CAPTION} />
      </PanelButton>
      <Finger name="finger_use" {...FINGER} />
    </node>
  </node>
));
