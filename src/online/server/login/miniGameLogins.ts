// The logins of mini-game builds, which ask their platform who plays at every start.

import { CCD } from '../../../base/define/CCD.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import { engine, resetOnRestart } from '../../../engine/index.ts';
import { TDUtils } from '../../analytics/TDUtils.ts';
import { addShareUid } from '../community.ts';
import type { LoginData, LoginRequest } from '../protocol.ts';
import { showFailToast } from '../request.ts';
import { session } from '../session.ts';
import { type LaunchQuery, loginPorts, type MiniGameLogin } from './ports.ts';
import { type ChannelLoginPath, destination, type PlatformLogin, reportLogin, sendLogin } from './sendLogin.ts';

/** How often the runtime is asked before its login counts as failed. */
const TRIES = 2;
/** Milliseconds between two tries of a platform's login. */
const RETRY_PAUSE = 1000;
/** Milliseconds after which a question without an answer has failed, and the player is told. */
const PATIENCE = 15_000;

/** What the caller gets when the platform answered and the game server did not. */
const NO_SERVER_REPLY = -2;

const state = resetOnRestart({ watchesShares: false });

/** Asks the platform until it answers, at most `tries` times. An answer counts also after the next try has begun. */
function ask<Result>(
  question: () => Promise<Result>,
  done: (result: Result) => void,
  failed: () => void,
  tries = Infinity,
) {
  const { platform } = engine;
  let isOver = false;
  const end = (report: () => void) => {
    if (isOver) return;
    isOver = true;
    JSTools.checkAndCallFunc(report);
  };
  const attempt = (triesLeft: number) => {
    if (isOver) return;
    let hasFailed = false;
    const fail = () => {
      if (hasFailed) return;
      hasFailed = true;
      if (triesLeft <= 1) end(failed);
      else platform.setTimer(() => attempt(triesLeft - 1), RETRY_PAUSE);
    };
    platform.setTimer(fail, PATIENCE);
    question().then((result) => end(() => done(result)), fail);
  };
  const remind = () => {
    if (isOver) return;
    showFailToast();
    platform.setTimer(remind, PATIENCE);
  };
  attempt(tries);
  platform.setTimer(remind, PATIENCE);
}

/** The player whose share link opened the game. */
const inviterOf = (query: LaunchQuery | null): number | null => Number(query?.uid) || null;

function watchShares(runtime: MiniGameLogin): void {
  if (state.watchesShares) return;
  state.watchesShares = true;
  runtime.onShow((query) => {
    const inviter = inviterOf(query);
    if (session.isLogin && inviter) addShareUid(inviter);
  });
}

function runtimeLogin(
  path: ChannelLoginPath,
  channel: number,
  options: { timeout?: number },
  ownFields: (runtime: MiniGameLogin, anonymousCode?: string) => Omit<LoginRequest, 'channel'>,
): PlatformLogin {
  return {
    channel,
    identify(done, failed) {
      const runtime = loginPorts.miniGame;
      if (!runtime) return failed();
      ask(
        () => runtime.login(options),
        ({ code }) => (code ? done(code) : failed()),
        failed,
        TRIES,
      );
    },
    login(done, toast = true) {
      const runtime = loginPorts.miniGame;
      const failed = () => done?.(false);
      if (!runtime) return failed();
      watchShares(runtime);
      const send = ({ code, anonymousCode }: { code?: string; anonymousCode?: string }) => {
        if (!code) {
          if (toast) showFailToast();
          return done?.(false, CCD.ErrorCode.RequestFail);
        }
        const inviter = inviterOf(runtime.launchQuery());
        const body = { code, channel, invite_uid: inviter, ...ownFields(runtime, anonymousCode) };
        const after = () => inviter && addShareUid(inviter);
        sendLogin(path, body, { done, toast, noReplyCode: NO_SERVER_REPLY, after });
      };
      ask(() => runtime.login(options), send, failed, TRIES);
    },
  };
}

export const weChatLogin = runtimeLogin('login/wx150', 0, { timeout: 10_000 }, destination);

export const byteLogin = runtimeLogin('login/tt150', 1, {}, (runtime, anonymousCode) => ({
  appid: runtime.appId,
  anonymous_code: anonymousCode,
  ...destination(),
}));

export const pelvarLogin: PlatformLogin = {
  channel: 15,
  identify(done, failed) {
    const { publisher } = loginPorts;
    if (!publisher) return failed();
    ask(
      () => publisher.login(),
      ({ uid }) => done(uid),
      failed,
    );
  },
  login(done, toast) {
    const { publisher } = loginPorts;
    const failed = () => done?.(false);
    if (!publisher) return failed();
    const send = ({ uid, sign }: { uid: string; sign: string }) => {
      const after = (data: LoginData, serverTime: number) => {
        const area = { serverId: String(session.areaId), serverName: session.areaName };
        if (data.is_new) publisher.roleCreate({ roleId: String(data.uid), roleName: `uid:${data.uid}`, ...area });
        reportLogin(data, serverTime, { channel: 'wechat', openId: uid, name: data.nickname });
      };
      TDUtils.userLogin(uid);
      sendLogin(
        'login/pvr',
        { code: uid, sign, channel: pelvarLogin.channel, ...destination() },
        { done, toast, after },
      );
    };
    ask(() => publisher.login(), send, failed);
  },
};
