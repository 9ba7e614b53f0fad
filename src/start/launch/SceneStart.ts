import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { engine, type Node } from '../../engine/index.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { reportFirstRunStep } from '../firstRun.ts';
import { AgreementLaunchScene } from './AgreementLaunchScene.ts';
import { STORE_PATIENCE } from './StoreLaunchScene.ts';
import { AgreeEvent } from './ViewAgree.ts';

const reportLoadStep = (step: string) => VeskJsb.tdEvent('load_step', 'step', step);

/** The host counts nothing before the player has agreed. */
function startAnalytics(): void {
  VeskJsb.callFunction('tdStartA');
  reportLoadStep('1');
}

/** The launch scene of the TapTap build. */
export class SceneStart extends AgreementLaunchScene {
  m_ndLoginTap!: Node;
  /** Without it the scene only opens the load scene. */
  m_bIsTap = true;
  /** Whether the host will report a login that is started. */
  private isAwaitingLogin = false;

  protected readonly recordKey = LoginRecordKey.TapTap;
  protected readonly visitorName = '游客';

  protected override start(): void {
    if (this.m_bIsTap) super.start();
    else void this.loadGame();
  }

  protected override welcome(): void {
    reportFirstRunStep('0');
    if (this.m_bIsAgreement) {
      reportFirstRunStep('1_1');
      engine.events.once(AgreeEvent.Agree, startAnalytics, this);
      engine.events.once(AgreeEvent.Exit, () => reportFirstRunStep('2_2'), this);
      this.askForAgreement(this.m_ndLoginTap, () => this.signInFirst());
    } else {
      reportFirstRunStep('1_2');
      this.awaitLogin();
    }
  }

  /** A returning player does not wait for the store; the new token serves whoever reads it next. */
  protected signInAgain(): void {
    void this.loadGame();
    const refreshed = (token: string, encodedName?: string, avatar?: string) => {
      reportLoadStep('2');
      this.storeLogin(token, encodedName, avatar);
    };
    VeskJsb.waitLoginTap(refreshed, () => {});
    VeskJsb.callFunction('jsInitTap');
  }

  private signInFirst(): void {
    VeskJsb.callFunction('jsInitTap');
    reportFirstRunStep('2_1');
    this.awaitLogin();
  }

  private awaitLogin(): void {
    const succeeded = (token: string, encodedName?: string, avatar?: string) => {
      this.isAwaitingLogin = false;
      if (!this.isWaiting || !this.storeLogin(token, encodedName, avatar)) return;
      if (this.m_bIsAgreement) reportLoadStep('2');
      reportFirstRunStep('4');
      void this.loadGame();
    };
    const failed = () => {
      this.isAwaitingLogin = false;
      this.offerButtons();
    };
    this.isAwaitingLogin = true;
    VeskJsb.waitLoginTap(succeeded, failed);
  }

  onClickLogin(): void {
    if (this.jumpLbNode.active) return;
    // The player is signed in already; it was the download of the game that failed.
    if (this.storedLogin) {
      void this.loadGame();
      return;
    }
    this.waitForHost(STORE_PATIENCE);
    reportFirstRunStep('3');
    if (!this.isAwaitingLogin) this.awaitLogin();
    VeskJsb.callFunction('jsInitTap');
  }

  override onClickVisitor(): void {
    reportFirstRunStep('3_1');
    super.onClickVisitor();
  }
}
