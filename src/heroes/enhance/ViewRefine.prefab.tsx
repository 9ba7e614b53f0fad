import { at, handler, Label, prefab } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Column,
  FullScreen,
  GAP,
  Glow,
  Heading,
  Panel,
  Picture,
  part,
  Rays,
  Row,
} from '../../screens/kit/index.ts';
import { SceneAbove } from '../gear/layout.tsx';
import candidate from './CptRefine.prefab.tsx';
import { CptRefine } from './CptRefine.ts';
import { ViewRefine } from './ViewRefine.ts';

const Scene = () => (
  <node>
    <Rays y={100} />
    <Glow size={320} y={110} tint={BRIGHT} opacity={255} />
    <Picture of="room/cheer_sprout" y={44} scale={1.2} />
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewRefine', () => (
  <FullScreen behind="wall">
    <ViewRefine
      titleLabel={at('lb_title', Label)}
      countLabel={at('lb_ticked', Label)}
      rowHolder={at('rows')}
      rowPart={part(CptRefine, candidate)}
    />
    <SceneAbove scene={<Scene />}>
      <Panel>
        <Column name="rows" gap={GAP.near} />
        <Heading name="lb_ticked" color={BRIGHT} />
        <Row>
          <Action
            name="btn_cancel"
            text="lb_refine_cancel"
            colour="coral"
            width={302}
            tap={handler(ViewRefine, 'onCancelBtnClicked')}
          />
          <Action
            name="btn_confirm"
            text="lb_refine_confirm"
            width={302}
            tap={handler(ViewRefine, 'onConfirmBtnClicked')}
          />
        </Row>
      </Panel>
    </SceneAbove>
  </FullScreen>
));
