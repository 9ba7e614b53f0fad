import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { reportFirstRunStep } from '../firstRun.ts';
import { StoreLaunchScene } from './StoreLaunchScene.ts';

/** The launch scene of the Qoo store's build. */
export class SceneStartQoo extends StoreLaunchScene {
  protected readonly recordKey = LoginRecordKey.Qoo;
  protected readonly visitorName = 'user';

  protected signInAgain(): void {
    this.onClickLoginQoo();
  }

  onClickLoginQoo(): void {
    this.signIn(VeskJsb.waitLoginQoo, { plat: 0 });
  }

  override onClickVisitor(): void {
    reportFirstRunStep('3_1');
    super.onClickVisitor();
  }
}
