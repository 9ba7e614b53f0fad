import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Backdrop } from '../parts.tsx';
import { SceneStartHY } from './SceneStartHY.ts';
import { SignIn } from './SignIn.tsx';
import agreement from './ViewAgree.prefab.tsx';

export default prefab('main', 'hykb/SceneStartHY', () => (
  <node name="SceneStartHY">
    <SceneStartHY
      jumpLbNode={at('jump')}
      loginBtnNode={at('buttons')}
      lbFailure={at('failure', Label)}
      m_ndLogin={at('sign_in')}
      m_ndLoginVisitor={at('btn_visitor')}
      m_pfAgreement={agreement}
      m_bIsAgreement
    />
    <Backdrop />
    <SignIn login={handler(SceneStartHY, 'onClickLogin')} visitor={handler(SceneStartHY, 'onClickVisitor')} />
  </node>
));
