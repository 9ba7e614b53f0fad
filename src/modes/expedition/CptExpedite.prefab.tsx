import { at, Button, handler, prefab, Sprite } from '../../engine/index.ts';
import { OnMap } from '../../screens/kit/index.ts';
import { CptExpedite } from './CptExpedite.ts';

export default prefab('game', 'prefab/ui/part/CptExpedite', () => (
  <node width={120} height={140}>
    <CptExpedite model={at('model')} lock={at('lock')} waiting={at('waiting')} />
    <Button handlers={[handler(CptExpedite, 'onBtnClicked')]} />
    <node name="model" y={-52} />
    <node name="waiting" y={-4}>
      <Sprite frame="texture/ui/expedition/free" />
      <OnMap text="lb_expedite_wait" y={-46} maxWidth={116} />
    </node>
    <node name="lock" y={-14}>
      <Sprite frame="texture/ui/lock" />
    </node>
  </node>
));
