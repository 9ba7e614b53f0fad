import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Backdrop } from '../parts.tsx';
import { SceneStartGG } from './SceneStartGG.ts';
import { SignIn } from './SignIn.tsx';

export default prefab('main', 'google/SceneStartGG', () => (
  <node name="SceneStartGG">
    <SceneStartGG jumpLbNode={at('jump')} loginBtnNode={at('buttons')} lbFailure={at('failure', Label)} />
    <Backdrop />
    <SignIn
      loginText="start_sign_in_google"
      login={handler(SceneStartGG, 'onClickLoginGoogle')}
      visitor={handler(SceneStartGG, 'onClickVisitor')}
    />
  </node>
));
