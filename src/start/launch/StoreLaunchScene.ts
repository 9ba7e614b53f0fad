import { log } from '../../base/utils/log.ts';
import type { LoginRecord } from '../../online/server/loginRecord.ts';
import { LaunchScene } from './LaunchScene.ts';

/** Seconds after which the buttons come back when the store does not answer. */
export const STORE_PATIENCE = 10;

type SignedIn = (token: string, encodedName?: string, avatar?: string) => void;

/** Base class of the launch scenes of stores. */
export abstract class StoreLaunchScene extends LaunchScene {
  protected override start(): void {
    const login = this.storedLogin;
    if (!login) this.welcome();
    else if (!this.resumeVisitor()) this.signInAgain(login);
  }

  /** What a new player sees; the buttons show unless it does something else. */
  protected welcome(): void {}

  protected abstract signInAgain(login: LoginRecord): void;

  /** Asks the host, then stores the account with `more` and loads the game. */
  protected signIn(ask: (succeeded: SignedIn, failed: () => void) => void, more?: Partial<LoginRecord>): void {
    if (!this.isWaiting) return;
    this.waitForHost(STORE_PATIENCE);
    const succeeded: SignedIn = (token, encodedName, avatar) => {
      if (!this.isWaiting || !this.storeLogin(token, encodedName, avatar, more)) return;
      void this.loadGame();
      log('login success');
    };
    ask(succeeded, () => {
      log('login fail');
      this.offerButtons();
    });
  }
}
