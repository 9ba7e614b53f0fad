import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Component, engine, type Label, type Node, secureDigits } from '../../engine/index.ts';
import { FirstScene, openLoadScene } from '../../online/FirstScene.ts';
import type { LoginRecord, LoginRecordKey } from '../../online/server/loginRecord.ts';
import { startText } from '../startText.ts';

export const isVisitorRecord = (record: LoginRecord | null): boolean => record?.token.startsWith('temp') === true;

/** "temp_", the local time as yymmddhhmmss, then the random digits. */
export function visitorToken(date: Date, digits: string): string {
  const rest = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()];
  return `temp_${date.getFullYear() % 100}${rest.map((part) => String(part).padStart(2, '0')).join('')}${digits}`;
}

function readLogin(key: string): LoginRecord | null {
  const { token, ...rest } = CCTools.loadRecord<LoginRecord>(key) ?? {};
  return token && typeof token === 'string' ? { ...rest, token } : null;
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

  private get visitorKey(): string {
    return `${this.recordKey}_visitor`;
  }

  /**
   * Stores an account's login. A visitor's token is the only way to that visitor's game, so it is set aside. Returns
   * false, with the buttons back, if the host gave no token.
   */
  protected storeLogin(token: string, encodedName?: string, avatar?: string, more?: Partial<LoginRecord>): boolean {
    if (!token) {
      this.offerButtons();
      return false;
    }
    const before = this.storedLogin;
    if (before && isVisitorRecord(before)) CCTools.saveRecord(before, this.visitorKey);
    const nickName = VeskJsb.decodeName(encodedName);
    CCTools.saveRecord({ ...more, token, nickName, avatar: avatar ?? null }, this.recordKey);
    FirstScene.isVisitor = false;
    return true;
  }

  onClickVisitor(): void {
    if (this.isLoading) return;
    const known = [this.storedLogin, readLogin(this.visitorKey)].find(isVisitorRecord);
    CCTools.saveRecord(known ?? this.newVisitor(), this.recordKey);
    FirstScene.isVisitor = true;
    void this.loadGame();
  }

  private newVisitor(): LoginRecord {
    const digits = secureDigits(5);
    const token = visitorToken(new Date(engine.platform.now()), digits);
    return { token, nickName: this.visitorName + digits, avatar: null };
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
    this.lbFailure.text = startText('start_not_loaded');
    this.lbFailure.node.active = true;
    this.showBusy(false);
  }
}
