import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { type LoginRecord, LoginRecordKey } from '../../online/server/loginRecord.ts';
import { reportFirstRunStep } from '../firstRun.ts';
import { StoreLaunchScene } from './StoreLaunchScene.ts';

const Plat = { Google: 0, Facebook: 1 } as const;

/** The launch scene of the Google store's build. */
export class SceneStartGG extends StoreLaunchScene {
  protected readonly recordKey = LoginRecordKey.Google;
  protected readonly visitorName = 'user';

  protected signInAgain({ plat }: LoginRecord): void {
    if (plat === Plat.Facebook) this.onClickLoginFacebook();
    // A visitor who has bound a Google account has no `plat`.
    else this.onClickLoginGoogle();
  }

  onClickLoginGoogle(): void {
    this.signInThrough('jsWaitLoginGoogle', Plat.Google);
  }

  onClickLoginFacebook(): void {
    this.signInThrough('jsWaitLoginFacebook', Plat.Facebook);
  }

  override onClickVisitor(): void {
    reportFirstRunStep('3_1');
    super.onClickVisitor();
  }

  /** Both logins answer through the same slots. */
  private signInThrough(hostFunction: string, plat: number): void {
    this.signIn(
      (jsCbLoginGoogle, jsFailLoginGoogle) => {
        VeskJsb.setCallbacks({ jsCbLoginGoogle, jsFailLoginGoogle });
        VeskJsb.callFunction(hostFunction);
      },
      { plat },
    );
  }
}
