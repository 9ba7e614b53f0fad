import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { engine, instantiate, type Node, type Prefab } from '../../engine/index.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { StoreLaunchScene } from './StoreLaunchScene.ts';
import { AgreeEvent } from './ViewAgree.ts';

/** The launch scene of the Hykb store's build, which signs a new player in without a tap. */
export class SceneStartHY extends StoreLaunchScene {
  m_ndLogin!: Node;
  m_ndLoginVisitor!: Node;
  m_pfAgreement!: Prefab;
  /** Without it the scene only opens the load scene. */
  m_bIsHy = true;
  /** Whether a new player has to accept the agreement first. Then there is no visitor login. */
  m_bIsAgreement = false;

  protected readonly recordKey = LoginRecordKey.Hykb;
  protected readonly visitorName = '游客';

  protected override start(): void {
    if (this.m_bIsHy) super.start();
    else void this.loadGame();
  }

  protected override onDestroy(): void {
    engine.events.clearTarget(this);
  }

  protected override welcome(): void {
    if (!this.m_bIsAgreement) {
      this.onClickLogin();
      return;
    }
    this.m_ndLogin.active = false;
    this.m_ndLoginVisitor.active = false;
    engine.events.once(AgreeEvent.Agree, this.onClickLogin, this);
    engine.events.once(AgreeEvent.Exit, () => VeskJsb.callFunction('jsExitGame'), this);
    this.node.addChild(instantiate(this.m_pfAgreement));
  }

  protected signInAgain(): void {
    this.onClickLogin();
  }

  onClickLogin(): void {
    this.m_ndLogin.active = true;
    this.signIn((succeeded, failed) => VeskJsb.waitLoginHykb((token, name) => succeeded(token, name), failed));
  }
}
