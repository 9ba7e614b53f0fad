import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Action, JellyButton, RedDot } from '../../screens/kit/index.ts';
import { CptExplorationPage } from './CptExplorationPage.ts';

const MARK = { x: 126, y: 28 };

export default prefab('game', 'prefab/ui/part/CptExplorationPage', () => (
  <node width={306} height={104}>
    <CptExplorationPage
      button={at('btn_region', JellyButton)}
      title={at('lb_region', Label)}
      lock={at('lock')}
      dot={at('red')}
      finishedMark={at('finished')}
    />
    <Action name="btn_region" width={300} y={-4} tap={handler(CptExplorationPage, 'onClick')} />
    <node name="lock" {...MARK} scale={0.7}>
      <Sprite frame="texture/ui/lock" />
    </node>
    <node name="finished" {...MARK} scale={0.7}>
      <Sprite frame="texture/ui/tick" />
    </node>
    <RedDot {...MARK} />
  </node>
));
