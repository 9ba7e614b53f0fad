import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Backdrop } from '../parts.tsx';
import { SceneStart } from './SceneStart.ts';
import { SignIn } from './SignIn.tsx';
import agreement from './ViewAgree.prefab.tsx';

export default prefab('main', 'tap/SceneStart', () => (
  <node name="SceneStart">
    <SceneStart
      jumpLbNode={at('jump')}
      loginBtnNode={at('buttons')}
      lbFailure={at('failure', Label)}
      m_ndLoginTap={at('sign_in')}
      m_ndLoginVisitor={at('btn_visitor')}
      m_pfAgreement={agreement}
      m_bIsAgreement
    />
    <Backdrop />
    <SignIn login={handler(SceneStart, 'onClickLogin')} visitor={handler(SceneStart, 'onClickVisitor')} />
  </node>
));
