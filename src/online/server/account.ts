import { CCD } from '../../base/define/CCD.ts';
import type { GD } from '../../base/define/GD.ts';
import { warn } from '../../base/utils/log.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { now } from './clock.ts';
import { type Answer, command, request, showFailToast } from './request.ts';
import { parseRewards } from './rewards.ts';
import { session } from './session.ts';
import { visibleName } from './visibleName.ts';

/** Sets the clock by the server's. `done` gets the time, or -1 when no reply came. */
export function syncTime(done?: Answer<number>): void {
  const answer = () => done?.(now());
  const failure = (code: number) => (code === CCD.ErrorCode.RequestFail ? done?.(-1) : answer());
  request('syncTime', {}, { success: answer, failure, offline: answer });
}

export function cheatLog(type: GD.CheatType, info?: string, done?: Answer): void {
  command('cheat', { type, info }, done);
}

/** Logs out. */
export function clearLoginStatus(done?: Answer): void {
  command('login/clear', {}, done);
}

/** Chooses the save slot of the next start. This run keeps its own. */
export function changeSaveid(saveid: number, done?: Answer): void {
  command('login/saveid', { saveid }, done);
}

/** Ties the account of a platform to the player. */
export function bindOpenid(openid: string, done?: Answer): void {
  const success = () => {
    session.openid = openid;
    done?.(true);
  };
  request('login/bind', { openid }, { success, failure: () => done?.(false) });
}

/** A platform's name may show nothing, and counts as none then. */
export function updateUserInfo(name: string, avatar?: string | null, done?: Answer): void {
  const nickname = visibleName(name);
  const success = () => {
    session.nickname = nickname;
    session.avatar = avatar ?? null;
    done?.(true);
  };
  request('userinfo/update', { nickname, avatar }, { success, failure: () => done?.(false) });
}

export function banSelf(reason = '', done?: Answer): void {
  if (session.offline) warn('There is no server that could ban this player');
  command('user/role/ban_self', { reason }, done, { offline: false });
}

/** Redeems a gift code. The caller grants the rewards. */
export function exchangeCode(
  code: string,
  done?: ((rewards?: ResInfo[], failed?: boolean) => void) | null,
  toast = true,
): void {
  const failure = () => done?.([], true);
  const success = ({ res }: { res: string }) => {
    const rewards = res ? parseRewards(res) : null;
    if (rewards) return done?.(rewards);
    if (toast) showFailToast();
    failure();
  };
  request('code/exchange_res', { code }, { success, failure, offline: () => done?.(undefined, true), toast });
}
