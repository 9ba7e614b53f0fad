import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { error } from '../../base/utils/log.ts';
import { Component, engine, type Label, type Node, secureDigits } from '../../engine/index.ts';
import { FirstScene, openLoadScene } from '../../online/FirstScene.ts';
import { askKeptLogin } from '../../online/server/keptLogin.ts';
import {
  clearLogin,
  isVisitor,
  type LoginRecord,
  type LoginRecordKey,
  readLogin,
  readVisitor,
} from '../../online/server/loginRecord.ts';
import { type StartTextKey, startText } from '../startText.ts';

/** A visitor's token ends in so many random digits. The name shows some of them, at these places of the token. */
const RANDOM_DIGITS = 25;
const NAME_DIGITS = [17, 22] as const;

/** "temp_", the local time as yymmddhhmmss, then the random digits. */
export function visitorToken(date: Date, digits: string): string {
  const rest = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()];
  return `temp_${date.getFullYear() % 100}${rest.map((part) => String(part).padStart(2, '0')).join('')}${digits}`;
}

async function keptOrNewToken(): Promise<string> {
  const { visitor } = await askKeptLogin(engine.platform);
  return visitor ?? visitorToken(new Date(engine.platform.now()), secureDigits(RANDOM_DIGITS));
}

/** The first scene of an app build: it signs the player in with the host or as a visitor, then opens the load scene. */
export abstract class LaunchScene extends Component {
  /** Says that the sign-in is under way. */
  jumpLbNode!: Node;
  loginBtnNode!: Node;
  /** Says why the game did not load. */
  lbFailure!: Label;

  protected abstract readonly recordKey: LoginRecordKey;
  /** What a visitor's name begins with. */
  protected abstract readonly visitorName: string;
  private isLoading = false;

  protected override onLoad(): void {
    FirstScene.firstScene = 1;
  }

  protected get storedLogin(): LoginRecord | null {
    return readLogin(this.recordKey);
  }

  /** Whether a sign-in still matters: the scene is shown and the game is not loading yet. */
  protected get isWaiting(): boolean {
    return this.isValid && !this.isLoading;
  }

  /** Lets a returning visitor play on without a sign-in. Returns false for everybody else. */
  protected resumeVisitor(): boolean {
    FirstScene.isVisitor = isVisitor(this.storedLogin);
    if (FirstScene.isVisitor) void this.loadGame();
    return FirstScene.isVisitor;
  }

  /** Stores an account's login. Returns false, with the buttons back, if the host gave no token. */
  protected storeLogin(token: string, encodedName?: string, avatar?: string, more?: Partial<LoginRecord>): boolean {
    if (!token) {
      this.offerButtons();
      return false;
    }
    clearLogin(this.recordKey);
    const nickName = VeskJsb.decodeName(encodedName);
    CCTools.saveRecord({ ...more, token, nickName, avatar: avatar ?? null }, this.recordKey);
    FirstScene.isVisitor = false;
    return true;
  }

  onClickVisitor(): void {
    if (!this.isLoading) void this.playAsVisitor();
  }

  private async playAsVisitor(): Promise<void> {
    this.showBusy(true);
    try {
      const visitor = readVisitor(this.recordKey) ?? this.visitorOf(await keptOrNewToken());
      if (!this.isWaiting) return;
      CCTools.saveRecord(visitor, this.recordKey);
      FirstScene.isVisitor = true;
      await this.loadGame();
    } catch (failure) {
      error(failure);
      if (this.isWaiting) this.showFailure('start_no_server');
    }
  }

  private visitorOf(token: string): LoginRecord {
    return { token, nickName: this.visitorName + token.slice(...NAME_DIGITS), avatar: null };
  }

  /** Shows either the hint that something is under way, or the buttons. */
  private showBusy(isBusy: boolean): void {
    this.jumpLbNode.active = isBusy;
    this.loginBtnNode.active = !isBusy;
  }

  /** Hides the buttons while the host is expected to answer, for at most `seconds`. A later answer still counts. */
  protected waitForHost(seconds: number): void {
    this.showBusy(true);
    this.unschedule(this.offerButtons);
    this.scheduleOnce(this.offerButtons, seconds);
  }

  protected offerButtons(): void {
    if (this.isWaiting) this.showBusy(false);
  }

  /** Opens the load scene, once. After a failure the buttons work again. */
  protected async loadGame(): Promise<void> {
    if (this.isLoading) return;
    this.isLoading = true;
    this.lbFailure.node.active = false;
    this.showBusy(true);
    if ((await openLoadScene()) || !this.isValid) return;
    this.isLoading = false;
    this.showFailure('start_not_loaded');
  }

  private showFailure(message: StartTextKey): void {
    this.lbFailure.text = startText(message);
    this.lbFailure.node.active = true;
    this.showBusy(false);
  }
}
