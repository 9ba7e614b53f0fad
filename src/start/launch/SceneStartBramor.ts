import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { log } from '../../base/utils/log.ts';
import { withAnalytics } from '../../online/analytics/AnalyticsKit.ts';
import { channelSettings } from '../../online/channel/channelSettings.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { LaunchScene } from './LaunchScene.ts';

/** Seconds after which a returning player is signed in, even if the host never reports that it is ready. */
const AUTO_LOGIN_DELAY = 0.2;
/** Seconds for which the buttons stay hidden while the host is expected to answer by itself. */
const PATIENCE = 1.5;

const attribute = (event: string, value: string | number) =>
  VeskJsb.callFunction('jsAppFlyerEvent', event, JSON.stringify({ value }));

/** The launch scene of the shipped build. */
export class SceneStartBramor extends LaunchScene {
  protected readonly recordKey = LoginRecordKey.Bramor;
  protected readonly visitorName = 'user';

  protected override start(): void {
    const { analyticsAppId: appId, analyticsAddress: serverUrl } = channelSettings;
    withAnalytics((kit) => kit.init({ appId, serverUrl, autoTrack: { appShow: true, appHide: true } }));
    if (this.resumeVisitor()) return;
    this.waitForHost(PATIENCE);
    if (this.storedLogin) this.scheduleOnce(this.onClickLoginBramor, AUTO_LOGIN_DELAY);
    VeskJsb.setCallbacks({ jsSdkInitFinish: () => this.onClickLoginBramor() });
  }

  onClickLoginBramor(): void {
    if (!this.isWaiting) return;
    attribute('registration_start', 0);
    VeskJsb.setCallbacks({ jsFailLoginBramor: () => this.onLoginFailed() });
    VeskJsb.waitLoginBramor((uid, token, encodedName, avatar) => {
      if (!this.isWaiting || !this.storeLogin(token, encodedName, avatar, { uid, plat: 0 })) return;
      void this.loadGame();
      withAnalytics((kit) => kit.track({ eventName: 'user_login', properties: { uid } }));
      attribute('registration_complete', uid);
      log('login bramor success');
    });
  }

  private onLoginFailed(): void {
    log('login bramor fail');
    this.offerButtons();
  }
}
