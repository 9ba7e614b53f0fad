// Logging out and switching the save slot. Both end the game.

import { DictManager } from '../../base/data/DictManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { clearLogin, LoginRecordKey, STORED_AREA_KEY } from '../../online/server/loginRecord.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { ask, showExitDialog, switchSaveSlot, waitForServer } from '../../screens/top/systemDialogs.ts';

const { PlatformType } = CD;

/** The mini-game platforms are missing because they store no login. */
const LOGINS: Partial<Record<CD.PlatformType, { key: LoginRecordKey; logOutOfApp?(): void }>> = {
  [PlatformType.Google]: { key: LoginRecordKey.Google, logOutOfApp: VeskJsb.logoutGoogle },
  [PlatformType.Bramor]: { key: LoginRecordKey.Bramor, logOutOfApp: VeskJsb.logoutBramor },
  [PlatformType.Qoo]: { key: LoginRecordKey.Qoo, logOutOfApp: VeskJsb.logoutQoo },
  [PlatformType.TapTap]: { key: LoginRecordKey.TapTap, logOutOfApp: VeskJsb.logoutTap },
  [PlatformType.Hykb]: { key: LoginRecordKey.Hykb },
  [PlatformType.Null]: { key: LoginRecordKey.Test },
};

interface Question {
  /** The dictionary keys of its title and text. */
  title: string;
  text: string;
  isLoss: boolean;
}

/** Leaves only once the server has the record, or when the player knows that it has not. */
function askToLeave(question: Question, leave: (done: () => void) => void, farewell: string): void {
  const goOn = () => {
    // The game runs on behind the farewell, and must not cover it with the news that its login has ended.
    GConfig.offEvent(GD.OnMessage.LoginErrorExit, GViewTop.onLoginErrorExit, GViewTop);
    leave(() => showExitDialog('lb_tip', DictManager.getString(farewell)));
  };
  const upload = () => {
    const release = GViewTop.holdInputAndWait();
    const answered = (isSent: boolean) => {
      release();
      if (isSent) goOn();
      else askFirst({ title: 'lb_tip', text: 'lb_leave_unsent', isLoss: true }, goOn);
    };
    GRecord.saveFights(false);
    GRecord.checkCheat(answered, true, true);
  };
  askFirst(question, upload);
}

const askFirst = ({ title, text, isLoss }: Question, confirmed: () => void): void =>
  ask((view) => {
    view.title = DictManager.getString(title);
    view.tips = DictManager.getString(text);
    view.isLoss = isLoss;
    view.confirmFunc = confirmed;
  });

function logOut(done: () => void): void {
  const login = LOGINS[ChannelConfig.platform];
  CCTools.removeRecord(STORED_AREA_KEY);
  login?.logOutOfApp?.();
  if (login) clearLogin(login.key);
  waitForServer(ServerTool.clearLoginStatus, done);
}

export const askToLogOut = (): void =>
  askToLeave({ title: 'lb_logout', text: 'lb_logout_sure', isLoss: true }, logOut, 'lb_account_logout');

export const askToSwitchSlot = (): void =>
  askToLeave({ title: 'lb_tip', text: 'lb_tip_account', isLoss: false }, switchSaveSlot, 'lb_account_restart');
