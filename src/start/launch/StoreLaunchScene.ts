import { log } from '../../base/utils/log.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import type { LoginRecord } from '../../online/server/loginRecord.ts';
import { isVisitorRecord, LaunchScene } from './LaunchScene.ts';

/** Seconds after which the buttons come back when the store does not answer. Its answer still counts later. */
const PATIENCE = 10;

type SignedIn = (token: string, encodedName?: string, avatar?: string) => void;

/** Base class of the launch scenes of stores, where a returning player signs in again before the game loads. */
export abstract class StoreLaunchScene extends LaunchScene {
  protected override start(): void {
    const login = this.storedLogin;
    if (!login) {
      this.welcome();
    } else if (isVisitorRecord(login)) {
      FirstScene.isVisitor = true;
      void this.loadGame();
    } else {
      this.signInAgain(login);
    }
  }

  /** What a new player sees; the buttons show unless it does something else. */
  protected welcome(): void {}

  protected abstract signInAgain(login: LoginRecord): void;

  /** Asks the host, then stores the account with `more` and loads the game. */
  protected signIn(ask: (succeeded: SignedIn, failed: () => void) => void, more?: Partial<LoginRecord>): void {
    if (this.isLoading) return;
    const isWaiting = () => this.isValid && !this.isLoading;
    const offerButtons = () => {
      if (isWaiting()) this.showBusy(false);
    };
    this.showBusy(true);
    this.unscheduleAll();
    this.scheduleOnce(offerButtons, PATIENCE);
    const succeeded: SignedIn = (token, encodedName, avatar) => {
      if (!isWaiting()) return;
      this.storeLogin(token, encodedName, avatar, more);
      void this.loadGame();
    };
    ask(succeeded, () => {
      log('login fail');
      offerButtons();
    });
  }
}
