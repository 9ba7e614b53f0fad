import { error } from '../../base/utils/log.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import type { GameRecord } from '../../record/GameRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { otherSaveSlot } from '../../screens/top/systemDialogs.ts';
import type { CptSwitchAccount } from './CptSwitchAccount.ts';
import { askToLogOut, askToSwitchSlot } from './leaving.ts';

function fill(card: CptSwitchAccount, { iLv, powerMax, onlineSec, dateTag }: Partial<GameRecord>): void {
  card.setLv(Number(iLv) || 0);
  card.setPower(Number(powerMax) || 0);
  card.setTime(Number(onlineSec) || 0);
  card.setLogin(Number(dateTag) || 0);
}

/** The account's two save slots. The player can switch to the other one, or log out. */
export class ViewSwitchAccount extends GameScreen {
  /** The cards of slots 1 and 2. */
  cptArray: CptSwitchAccount[] = [];

  protected override start(): void {
    const otherSlot = otherSaveSlot();
    const otherCard = this.cptArray[otherSlot - 1];
    for (const card of this.cptArray) {
      card.setSelected(card === otherCard);
      card.setCurAccount(card !== otherCard);
      fill(card, card === otherCard ? {} : gameRecord);
    }
    ServerTool.downloadBySaveId(otherSlot, (text) => {
      if (!text || !this.isValid) return;
      try {
        fill(otherCard, JSON.parse(text));
      } catch (failure) {
        error(`The record of slot ${otherSlot} cannot be read`, failure);
      }
    });
  }

  onClickSwitch(): void {
    // The device itself keeps only one record.
    if (ServerTool.offline) GViewTop.showDictToast('toast_needs_server');
    else askToSwitchSlot();
  }

  onLogoutAccountClicked(): void {
    askToLogOut();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSwitchAccount: ViewSwitchAccount;
  }
}
