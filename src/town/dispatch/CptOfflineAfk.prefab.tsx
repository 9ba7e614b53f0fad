import { Animation, at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import { Cost, FitWidth, Icon, OnMap, Picture, part, RedDot } from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { CptOfflineAfk } from './CptOfflineAfk.ts';

export const SLOT_WIDTH = 136;
const GROUND = -84;
const CAPTION = { y: GROUND - 30, maxWidth: SLOT_WIDTH - 4 };

const slot = prefab('game', 'prefab/ui/part/CptOfflineAfk', () => (
  <node width={SLOT_WIDTH} height={260}>
    <CptOfflineAfk
      bgNode={at('cloud')}
      heroParent={at('hero')}
      boxNode={at('chest')}
      addSpNode={at('add')}
      waitLb={at('lb_wait', Label)}
      timeLb={at('lb_time', Label)}
      addLb={at('lb_add', Label)}
      price={at('cost', CptCost)}
      envelope={at('envelope', Sprite)}
      basket={at('basket')}
    />
    <Button handlers={[handler(CptOfflineAfk, 'onBtnClicked')]} silent />
    <Picture name="cloud" of="house/cloud_pad" y={GROUND + 16} />
    <node y={GROUND}>
      <Animation clips={{ float: bobbing(7, 3) }} auto="float" />
      <Picture name="envelope" of="house/balloon_0" />
      <node name="hero" y={34} scale={0.64} />
      <Picture name="basket" of="house/basket" />
    </node>
    <node name="chest" y={GROUND + 160}>
      <Animation clips={{ hop: bobbing(12, 0.9) }} auto="hop" />
      <Icon of="chest" size={100} />
      <RedDot x={42} y={36} active />
    </node>
    <Picture name="add" of="house/plus" y={GROUND + 66} />
    <OnMap name="lb_wait" text="building_ashram_wait" {...CAPTION} />
    <OnMap name="lb_time" {...CAPTION} />
    <OnMap name="lb_add" {...CAPTION} />
    <Cost y={GROUND - 16}>
      <FitWidth maxWidth={CAPTION.maxWidth} />
    </Cost>
  </node>
));

export const dispatchSlot = part(CptOfflineAfk, slot);
export default slot;
