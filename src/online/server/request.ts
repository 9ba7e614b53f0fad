import { DictManager } from '../../base/data/DictManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { error } from '../../base/utils/log.ts';
import { engine } from '../../engine/index.ts';
import { TDUtils } from '../analytics/TDUtils.ts';
import { HttpTool } from '../HttpTool.ts';
import { setTime, tickMark } from './clock.ts';
import { type ClientPath, ENDPOINTS, isObject } from './endpoints.ts';
import { ReplyCode, type ReplyOf, type RequestOf, type ServerReply } from './protocol.ts';
import { session } from './session.ts';

/** The callback of an operation. It is called at most once, and never after the session has ended. */
export type Answer<Value = boolean> = ((value: Value) => void) | null;

/** What an operation does with each outcome of its request. */
interface Outcomes<P extends ClientPath> {
  success(data: ReplyOf<P>, serverTime: number): void;
  /** Gets the server's code, or `RequestFail` when no usable reply came. */
  failure(code: number): void;
  /** The answer without a server; the default is the failure. */
  offline?(): void;
  /** False turns the endpoint's toasts off. */
  toast?: boolean;
}

const { RequestFail } = CCD.ErrorCode;

export function showToast(key: string): void {
  GConfig.emitEvent(GD.OnMessage.ShowToast, DictManager.getString(key));
}

export const showErrorToast = (code: number): void => showToast(`toast_err_code_${code}`);

export const showFailToast = (): void => showToast('toast_request_fail');

/** Whether the code says that the session has ended; if so, the exit dialog is asked for. */
export function checkLoginError(code: number): boolean {
  if (code !== ReplyCode.SessionEnded) return false;
  GConfig.emitEvent(GD.OnMessage.LoginErrorExit);
  return true;
}

/** Sets the clock to a time of the server, and reports a game that ran too fast. */
export function takeServerTime(time: number | null | undefined, sentAt = tickMark()): void {
  if (!setTime(time, sentAt)) return;
  command('cheat', { type: GD.CheatType.TimeCheat });
  GConfig.emitEvent(GD.OnMessage.CheatTip);
  TDUtils.cheatCheck(GD.CheatType.TimeCheat);
}

/** Only the envelope is checked here; the endpoint's `expects` checks the data. */
const isReply = <Data>(body: unknown): body is ServerReply<Data> => isObject(body) && typeof body.code === 'number';

/** Gives the offline answer of a path, after the delay that the path has. */
export function answerOffline(path: ClientPath, answer: () => void): void {
  const { offlineDelay } = ENDPOINTS[path];
  const run = () => JSTools.checkAndCallFunc(answer);
  if (offlineDelay) engine.platform.setTimer(run, offlineDelay);
  else run();
}

/** Sends one request by the rules of its row in `ENDPOINTS`. */
export function request<P extends ClientPath>(path: P, body: RequestOf<P>, outcomes: Outcomes<P>): void {
  const endpoint = ENDPOINTS[path];
  if (session.offline && !endpoint.alwaysSent) {
    answerOffline(path, outcomes.offline ?? (() => outcomes.failure(RequestFail)));
    return;
  }
  const toasts = outcomes.toast === false ? undefined : endpoint.toasts;
  const sentAt = tickMark();

  const onNoReply = () => {
    if (toasts === 'all') showFailToast();
    outcomes.failure(RequestFail);
  };
  const onUnusable = () => {
    error(`The reply to "${path}" cannot be used`);
    onNoReply();
  };
  const onReply = (reply: unknown) => {
    if (!isReply<ReplyOf<P>>(reply)) return onUnusable();
    if (!endpoint.ignoresSession && checkLoginError(reply.code)) return;
    if (endpoint.clock && typeof reply.timestamp === 'number') takeServerTime(reply.timestamp, sentAt);
    if (reply.code !== ReplyCode.Ok) {
      if (toasts) showErrorToast(reply.code);
      return outcomes.failure(reply.code);
    }
    if (endpoint.expects && !endpoint.expects(reply.data)) return onUnusable();
    outcomes.success(reply.data, reply.timestamp);
  };

  if (path === 'syncTime') HttpTool.requestGet(path, null, onReply, onNoReply);
  else HttpTool.requestPost(path, body, onReply, onNoReply, { outlivesPage: endpoint.outlivesPage });
}

/** A request that is answered with whether it succeeded. Offline it succeeds, unless `offline` says otherwise. */
export function command<P extends ClientPath>(
  path: P,
  body: RequestOf<P>,
  done?: Answer,
  { offline = true, toast = true } = {},
): void {
  request(path, body, {
    success: () => done?.(true),
    failure: () => done?.(false),
    offline: () => done?.(offline),
    toast,
  });
}

/** A request that is answered with the reply's data, or with `failed`. */
export function query<P extends ClientPath, Failed, Offline = Failed>(
  path: P,
  body: RequestOf<P>,
  done: Answer<ReplyOf<P> | NoInfer<Failed | Offline>> | undefined,
  { failed, offline }: { failed: Failed; offline?: Offline },
): void {
  request(path, body, {
    success: (data) => done?.(data),
    failure: () => done?.(failed),
    offline: () => done?.(offline ?? failed),
  });
}
