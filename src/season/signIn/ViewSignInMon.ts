import { DictManager } from '../../base/data/DictManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { error } from '../../base/utils/log.ts';
import { type Label, type Node, resetOnRestart } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type JellyButton, showParts } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import {
  attendNumArray,
  currentDate,
  dayToSign,
  freeMakeUpsLeft,
  makeUp,
  signIn,
  signInRowOf,
} from '../rules/monthlySignIn.ts';
import type { CptSignInMon } from './CptSignInMon.ts';

/** The sign-in calendar of the month. */
export class ViewSignInMon extends GameScreen {
  protected override readonly view = GD.View.ViewSignInMon;

  dateLabel!: Label;
  countLabel!: Label;
  days!: List<CptSignInMon>;
  milestones!: Node;
  button!: JellyButton;
  buttonLabel!: Label;
  freeLabel!: Label;
  cost!: CptCost;

  /** Whether the reminder was requested in this run. */
  private static isSubscribe = false;

  protected override start(): void {
    this.refresh();
    const { year, month } = currentDate();
    this.days.scrollTo(Math.max(0, GRecord.getSignInNumYM(year, month) - 1));
  }

  refresh(): void {
    const { year, month } = currentDate();
    const length = new Date(year, month, 0).getDate();
    this.dateLabel.text = `${year}.${month}.1 - ${year}.${month}.${length}`;
    const row = signInRowOf(month);
    if (!row) {
      error('SignInMonthData not found.');
      return;
    }
    this.days.show(Array.from({ length }), (cell, _, index) => cell.setCpt(index, row));
    showParts(this.days.row, this.milestones, attendNumArray, (cell, _, index) => cell.setCpt(index, row, true));
    this.countLabel.text = DictManager.getFormatString('lb_attend_mon', GRecord.getSignInNumYM(year, month));
    this.refreshButton();
  }

  private refreshButton(): void {
    const canSign = dayToSign() !== null;
    const isMakeUp = canSign && GRecord.isTodaySignInMon();
    const free = freeMakeUpsLeft();
    this.button.disabled = !canSign;
    this.buttonLabel.text = DictManager.getString(isMakeUp ? 'btn_sign_in_extra' : 'btn_sign_in');
    this.freeLabel.node.active = isMakeUp && free > 0;
    this.freeLabel.text = DictManager.getFormatString('lb_free_extra', free);
    this.cost.node.active = isMakeUp && free <= 0;
    this.cost.cost = [{ type: GD.ResType.Item, id: GD.ItemId.Diamond, count: makeUp.extraCost }];
  }

  onSignInBtnClicked(): void {
    const gains = signIn();
    if (gains) showGains(gains);
    this.refresh();
    GConfig.emitEvent(GD.OnMessage.RefreshSignInMonRedTag);
  }

  protected override onDestroy(): void {
    if (ChannelConfig.platform !== CD.PlatformType.Pelvar || ViewSignInMon.isSubscribe) return;
    ViewSignInMon.isSubscribe = true;
    Channel.instance.requestSubscribeMessage([GD.SubscribeId.SignIn]);
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSignInMon: ViewSignInMon;
  }
}
