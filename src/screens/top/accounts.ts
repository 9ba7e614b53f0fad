import { DictManager } from '../../base/data/DictManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { forgetVisitor, type LoginRecord, LoginRecordKey, readLogin } from '../../online/server/loginRecord.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { screenFlags } from '../screenFlags.ts';
import { ask } from './systemDialogs.ts';
import { ViewLayers } from './ViewLayers.ts';
import { ViewToasts } from './ViewToasts.ts';

type Bound = (isBound: boolean) => void;

type LoggedIn = (token: string, encodedName?: string, avatar?: string) => void;

/** A platform's login call, and the storage key of its login. */
interface Platform {
  login(ok: LoggedIn, fail: () => void): void;
  storage: LoginRecordKey;
  /** Whether input is blocked during the login. */
  holds: boolean;
}

const PLATFORMS: { readonly [platform: number]: Platform } = {
  [CD.PlatformType.TapTap]: {
    login(ok, fail) {
      VeskJsb.callFunction('jsInitTap');
      VeskJsb.waitLoginTap(ok, fail);
    },
    storage: LoginRecordKey.TapTap,
    holds: true,
  },
  [CD.PlatformType.Google]: { login: VeskJsb.waitLoginGoogle, storage: LoginRecordKey.Google, holds: false },
  [CD.PlatformType.Qoo]: { login: VeskJsb.waitLoginQoo, storage: LoginRecordKey.Qoo, holds: true },
  [CD.PlatformType.Hykb]: {
    login: (ok, fail) => VeskJsb.waitLoginHykb((token, name) => ok(token, name), fail),
    storage: LoginRecordKey.Hykb,
    holds: true,
  },
};

/** The timeout of a login, in milliseconds. */
const LONGEST_LOGIN = 60_000;

const REWARD = 100;

/** Cancels the pending login, because the host answers only the latest one. */
const pendingLogin = resetOnRestart({ cancel: (): void => {} });

/** Offers a visitor to bind a platform account. */
export function showBindTip(): void {
  ask((view) => {
    view.title = DictManager.getString('title_bind_account');
    view.tips = DictManager.getString('lb_bind_tip');
    view.confirmString = DictManager.getString('btn_bind_account');
    view.cancelString = DictManager.getString('btn_cancel');
    view.confirmFunc = () => bindAccount();
  });
}

/** Whether this platform offers binding. Hykb accounts are bound only through `bindAccountHykb`. */
const canBindAccount = (): boolean =>
  ChannelConfig.platform in PLATFORMS && ChannelConfig.platform !== CD.PlatformType.Hykb;

/** Whether the player is a visitor who can bind an account here. Nothing asks the others to. */
export const isBindingDue = (): boolean => FirstScene.isVisitor && canBindAccount();

/**
 * Binds a platform account and reports whether that worked. It does nothing on platforms without accounts, and shows no
 * message if the player cancels the login.
 */
export function bindAccount(done?: Bound): void {
  if (canBindAccount()) bindTo(ChannelConfig.platform, done);
}

export const bindAccountTap = (done?: Bound): void => bindTo(CD.PlatformType.TapTap, done);
export const bindAccountGG = (done?: Bound): void => bindTo(CD.PlatformType.Google, done);
export const bindAccountQoo = (done?: Bound): void => bindTo(CD.PlatformType.Qoo, done);
export const bindAccountHykb = (done?: Bound): void => bindTo(CD.PlatformType.Hykb, done);

function bindTo(type: CD.PlatformType, done?: Bound): void {
  const platform = PLATFORMS[type];
  if (!platform) return;
  pendingLogin.cancel();
  const { platform: device } = engine;
  const release = platform.holds ? ViewLayers.holdInput() : () => {};
  let waits = true;
  /** The host may answer more than once, or too late. */
  const once = (answer: () => void) => {
    if (!waits) return;
    waits = false;
    device.clearTimer(timer);
    answer();
  };
  const end = (bound: boolean) => {
    release();
    done?.(bound);
  };
  const fail = () => {
    ViewToasts.showDictToast('toast_bind_fail');
    end(false);
  };
  pendingLogin.cancel = () => once(() => end(false));
  const timer = device.setTimer(() => once(fail), LONGEST_LOGIN);
  if (!device.host || ServerTool.offline) {
    once(fail);
    return;
  }
  const loggedIn: LoggedIn = (token, encodedName, avatar) =>
    once(() => {
      const login = { token, nickName: VeskJsb.decodeName(encodedName), avatar };
      // Another binding in the meantime would be rewarded as well.
      const answered = ViewLayers.holdInputAndWait();
      ServerTool.bindOpenid(token, (accepted) => {
        answered();
        if (!accepted) {
          fail();
          return;
        }
        keepLogin(login, platform.storage);
        end(true);
      });
    });
  platform.login(loggedIn, pendingLogin.cancel);
}

function keepLogin(login: LoginRecord & { nickName: string; avatar?: string }, storage: LoginRecordKey): void {
  const { nickname } = ServerTool;
  // Names that were made up for the visitor give way, but not one that the player has paid for.
  const hasOwnName = nickname && nickname !== readLogin(storage)?.nickName;
  CCTools.saveRecord(login, storage);
  forgetVisitor(storage);
  ViewToasts.showDictToast('toast_bind_success');
  screenFlags.newBind = true;
  FirstScene.isVisitor = false;
  ServerTool.updateUserInfo(hasOwnName ? nickname : login.nickName, login.avatar);
  GRecord.addResItem(GD.ItemId.Diamond, REWARD);
}
