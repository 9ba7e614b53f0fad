import { HttpTool } from '../HttpTool.ts';
import * as account from './account.ts';
import { addSecTimeStamp, checkDateTag, now, overwriteTime } from './clock.ts';
import * as community from './community.ts';
import * as login from './login/login.ts';
import * as orders from './orders.ts';
import * as rankings from './rankings.ts';
import { checkLoginError, showErrorToast, showFailToast, takeServerTime } from './request.ts';
import * as saves from './saves.ts';
import { session } from './session.ts';

/**
 * The client of the game server: the player's session, the game's clock and one operation for each endpoint.
 * Operations answer through an optional callback and never throw. Until `offline` is turned off, they answer on the
 * device.
 *
 * To add an endpoint, give it its types in `protocol.ts`. The compiler then asks for a row in `endpoints.ts` and for a
 * route in `server/routes`; an operation in the file of its concern sends it.
 */
export const ServerTool = {
  ...login,
  ...account,
  ...saves,
  ...orders,
  ...rankings,
  ...community,
  addSecTimeStamp,
  checkDateTag,
  checkLoginError,
  showErrorToast,
  showFailToast,

  /** Sets the server's address, which may be relative to the page. */
  init: (base: string): void => HttpTool.init(base),

  /** The game's present time in milliseconds. Online it is -1 until the first reply. */
  get timestamp(): number {
    return now();
  },
  set timestamp(time: number) {
    takeServerTime(time);
  },
  get secTimeStamp(): number {
    return Math.floor(now() / 1000);
  },
  set secTimeStamp(seconds: number) {
    overwriteTime(seconds * 1000);
  },
  get nowDate(): Date {
    return new Date(now());
  },

  // The fields of the session; `session.ts` describes them.
  get offline() {
    return session.offline;
  },
  set offline(value) {
    session.offline = value;
  },
  get isLogin() {
    return session.isLogin;
  },
  set isLogin(value) {
    session.isLogin = value;
  },
  get uid() {
    return session.uid;
  },
  set uid(value) {
    session.uid = value;
  },
  get isGM() {
    return session.isGM;
  },
  set isGM(value) {
    session.isGM = value;
  },
  get openid() {
    return session.openid;
  },
  set openid(value) {
    session.openid = value;
  },
  get nickname() {
    return session.nickname;
  },
  set nickname(value) {
    session.nickname = value;
  },
  get avatar() {
    return session.avatar;
  },
  set avatar(value) {
    session.avatar = value;
  },
  get saveId() {
    return session.saveId;
  },
  set saveId(value) {
    session.saveId = value;
  },
  get areaId() {
    return session.areaId;
  },
  set areaId(value) {
    session.areaId = value;
  },
  get areaName() {
    return session.areaName;
  },
  set areaName(value) {
    session.areaName = value;
  },
  get userLv() {
    return session.userLv;
  },
  set userLv(value) {
    session.userLv = value;
  },
};
