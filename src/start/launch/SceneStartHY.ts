import { VeskJsb } from '../../base/host/VeskJsb.ts';
import type { Node } from '../../engine/index.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { AgreementLaunchScene } from './AgreementLaunchScene.ts';

/** The launch scene of the Hykb store's build, which signs a new player in without a tap. */
export class SceneStartHY extends AgreementLaunchScene {
  m_ndLogin!: Node;
  /** Without it the scene only opens the load scene. */
  m_bIsHy = true;

  protected readonly recordKey = LoginRecordKey.Hykb;
  protected readonly visitorName = '游客';

  protected override start(): void {
    if (this.m_bIsHy) super.start();
    else void this.loadGame();
  }

  protected override welcome(): void {
    if (this.m_bIsAgreement) this.askForAgreement(this.m_ndLogin, () => this.onClickLogin());
    else this.onClickLogin();
  }

  protected signInAgain(): void {
    this.onClickLogin();
  }

  onClickLogin(): void {
    this.signIn((succeeded, failed) => VeskJsb.waitLoginHykb((token, name) => succeeded(token, name), failed));
  }
}
