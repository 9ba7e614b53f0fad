import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Backdrop } from '../parts.tsx';
import { SceneStartQoo } from './SceneStartQoo.ts';
import { SignIn } from './SignIn.tsx';

export default prefab('main', 'qoo/SceneStartQoo', () => (
  <node name="SceneStartQoo">
    <SceneStartQoo jumpLbNode={at('jump')} loginBtnNode={at('buttons')} lbFailure={at('failure', Label)} />
    <Backdrop />
    <SignIn
      loginText="start_sign_in_qoo"
      login={handler(SceneStartQoo, 'onClickLoginQoo')}
      visitor={handler(SceneStartQoo, 'onClickVisitor')}
    />
  </node>
));
