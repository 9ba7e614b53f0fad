import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Backdrop } from '../parts.tsx';
import { SceneStartBramor } from './SceneStartBramor.ts';
import { SignIn } from './SignIn.tsx';

export default prefab('main', 'bramor/SceneStartBramor', () => (
  <node name="SceneStartBramor">
    <SceneStartBramor jumpLbNode={at('jump')} loginBtnNode={at('buttons')} lbFailure={at('failure', Label)} />
    <Backdrop />
    <SignIn
      login={handler(SceneStartBramor, 'onClickLoginBramor')}
      visitor={handler(SceneStartBramor, 'onClickVisitor')}
    />
  </node>
));
