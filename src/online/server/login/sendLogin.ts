import { CCD } from '../../../base/define/CCD.ts';
import { GD } from '../../../base/define/GD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import { engine } from '../../../engine/index.ts';
import { TDUtils } from '../../analytics/TDUtils.ts';
import { ChannelConfig } from '../../channel/ChannelConfig.ts';
import { HttpTool } from '../../HttpTool.ts';
import { type LoginData, type LoginRequest, SESSION_HEADER } from '../protocol.ts';
import { request } from '../request.ts';
import { session } from '../session.ts';
import { visibleName } from '../visibleName.ts';

/** After a failure it also gets the server's code, or a negative one when no reply came. */
export type LoginAnswer = ((succeeded: boolean, code?: number) => void) | null;

/** How one platform logs in. */
export interface PlatformLogin {
  /** The server's number for the platform. */
  channel: number;
  /** Finds out who plays, for the pre-login. `failed` is for a platform that cannot tell at all. */
  identify(done: (code: string | undefined) => void, failed: () => void): void;
  login(done?: LoginAnswer, toast?: boolean): void;
}

export type ChannelLoginPath = `login/${'wx150' | 'tt150' | 'tap211' | 'hy211' | 'user' | 'bramor' | 'pvr'}`;

interface LoginSteps {
  done?: LoginAnswer;
  toast?: boolean;
  /** The code that the caller gets when no reply came. */
  noReplyCode?: number;
  /** The platform's own reports, which follow the callback. */
  after(data: LoginData, serverTime: number): void;
}

/** The area and the save slot to log in to. */
export const destination = () => ({ area: session.areaId, saveid: session.saveId });

export function openSession(data: LoginData): void {
  session.uid = data.uid;
  session.isLogin = true;
  session.isGM = data.permission === GD.Permission.GM;
  session.openid = data.openid;
  session.nickname = visibleName(data.nickname);
  session.avatar = data.avatar;
  HttpTool.setHeader(SESSION_HEADER, data.sessionid);
}

/** The request and the success steps that the logins of all channels share. */
export function sendLogin(path: ChannelLoginPath, body: LoginRequest, steps: LoginSteps): void {
  const { done, toast, after, noReplyCode = CCD.ErrorCode.RequestFail } = steps;
  request(path, body, {
    toast,
    success(data, serverTime) {
      openSession(data);
      GConfig.permission = data.permission;
      ChannelConfig.setShareQuery(`uid=${data.uid}`);
      JSTools.checkAndCallFunc(done, true);
      after(data, serverTime);
    },
    failure: (code) => done?.(false, code === CCD.ErrorCode.RequestFail ? noReplyCode : code),
    offline: () => done?.(true),
  });
}

interface AnalyticsProfile {
  channel: string;
  openId: string;
  name: string;
}

/** Tells the analytics who has logged in. */
export function reportLogin(data: LoginData, serverTime: number, { channel, openId, name }: AnalyticsProfile): void {
  const role = String(data.uid);
  const firstLogin = new Date(data.first_login);
  const place = { open_id: openId, server_id: session.areaId };
  TDUtils.login(role);
  TDUtils.setSuperProperties({
    client_version: ChannelConfig.getVersionName(),
    platform: engine.platform.system,
    channel,
    ...place,
  });
  TDUtils.userSet({ role_name: name, last_login_time: new Date(serverTime) });
  TDUtils.userSetOnce({ role_id: role, register_time: firstLogin, first_login_time: firstLogin, ...place });
}
