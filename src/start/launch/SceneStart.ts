import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { engine, instantiate, type Node, type Prefab } from '../../engine/index.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { reportFirstRunStep } from '../firstRun.ts';
import { isVisitorRecord, LaunchScene } from './LaunchScene.ts';
import { AgreeEvent } from './ViewAgree.ts';

const reportLoadStep = (step: string) => VeskJsb.tdEvent('load_step', 'step', step);

/** The launch scene of the TapTap build. */
export class SceneStart extends LaunchScene {
  m_ndLoginTap!: Node;
  m_ndLoginVisitor!: Node;
  m_pfAgreement!: Prefab;
  /** Without it the scene only opens the load scene. */
  m_bIsTap = true;
  /** Whether a new player has to accept the agreement first. */
  m_bIsAgreement = false;

  protected readonly recordKey = LoginRecordKey.TapTap;
  protected readonly visitorName = '游客';

  protected override start(): void {
    const login = this.storedLogin;
    if (!this.m_bIsTap) {
      void this.loadGame();
    } else if (login) {
      void this.loadGame();
      FirstScene.isVisitor = isVisitorRecord(login);
      if (!FirstScene.isVisitor) this.refreshLogin();
    } else {
      reportFirstRunStep('0');
      if (this.m_bIsAgreement) this.askForAgreement();
      else this.offerLogin();
    }
  }

  protected override onDestroy(): void {
    engine.events.clearTarget(this);
  }

  /** A returning player does not wait for this; the new token serves whoever reads it next. */
  private refreshLogin(): void {
    const refreshed = (token: string, encodedName?: string, avatar?: string) => {
      reportLoadStep('2');
      this.storeLogin(token, encodedName, avatar);
    };
    VeskJsb.waitLoginTap(refreshed, () => {});
    VeskJsb.callFunction('jsInitTap');
  }

  private askForAgreement(): void {
    reportFirstRunStep('1_1');
    this.m_ndLoginTap.active = false;
    this.m_ndLoginVisitor.active = false;
    engine.events.once(AgreeEvent.Agree, this.onAgree, this);
    engine.events.once(AgreeEvent.Exit, this.onDecline, this);
    this.node.addChild(instantiate(this.m_pfAgreement));
  }

  private onAgree(): void {
    VeskJsb.callFunction('tdStartA');
    reportLoadStep('1');
    VeskJsb.callFunction('jsInitTap');
    reportFirstRunStep('2_1');
    this.awaitLogin();
    this.m_ndLoginTap.active = true;
  }

  private onDecline(): void {
    reportFirstRunStep('2_2');
    VeskJsb.callFunction('jsExitGame');
  }

  private offerLogin(): void {
    reportFirstRunStep('1_2');
    this.awaitLogin();
  }

  private awaitLogin(): void {
    const succeeded = (token: string, encodedName?: string, avatar?: string) => {
      if (!this.isValid || this.isLoading) return;
      if (this.m_bIsAgreement) reportLoadStep('2');
      reportFirstRunStep('4');
      this.storeLogin(token, encodedName, avatar);
      void this.loadGame();
    };
    VeskJsb.waitLoginTap(succeeded, () => this.isValid && !this.isLoading && this.showBusy(false));
  }

  onClickLogin(): void {
    if (this.jumpLbNode.active) return;
    // The player is signed in already; it was the download of the game that failed.
    if (this.storedLogin) {
      void this.loadGame();
      return;
    }
    this.showBusy(true);
    reportFirstRunStep('3');
    VeskJsb.callFunction('jsInitTap');
  }

  override onClickVisitor(): void {
    reportFirstRunStep('3_1');
    super.onClickVisitor();
  }
}
