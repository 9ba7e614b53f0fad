import { CD } from '../../base/define/CD.ts';
import { engine } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { HttpTool } from '../../online/HttpTool.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { uploadAuth } from '../../online/server/signing.ts';
import { gameRecord, run } from '../live.ts';
import { checkMD5 } from './guard.ts';
import { countAsOldest, countSave } from './lineage.ts';
import { takeFights } from './play.ts';
import { noteSent } from './playerRecords.ts';
import { canSaveRecord, getRecordString, saveLocally } from './save.ts';
import { createUploadBody } from './uploadBody.ts';

const { PlatformType } = CD;

/** Milliseconds after which the server gets a small question while a player waits for an upload, and between the next ones. */
const FIRST_QUESTION = 1000;
const QUESTION_PAUSE = 5000;

/**
 * Milliseconds without an answer after which the player is told. On a slow line the questions queue behind the uploads,
 * so a long record gives them more time.
 */
const longestSilence = (): number => Math.min(Math.max(2 * run.checkpoint.length, 8000), 15_000);

/**
 * Milliseconds in which the server answers a question on a good line, also from far away. On a slow one, the question waits
 * behind the upload, but not for long where the modem holds few packets or lets connections take turns.
 */
const QUICK_ANSWER = 700;

/** Milliseconds after which he is told in any case, because this upload may be lost. The last one shows how slow the line is. */
const longestWait = (): number => Math.max(2 * run.uploadTime, 12_000);

export const isUploading = (): boolean => run.sentUploads !== null;

type Accepted = (accepted: boolean) => void;

/** Platforms whose players have no record on a server. */
const LOCAL: readonly CD.PlatformType[] = [
  PlatformType.Oppo,
  PlatformType.Vivo,
  PlatformType.QQ,
  PlatformType.UC,
  PlatformType.KuaiShou,
];

/**
 * Uploads the record if there are unsent changes, or always when forced, and reports whether the server accepted it.
 * Offline and on platforms without uploads, a local save takes its place.
 *
 * With `showErrors` a player waits for the answer. If it does not come in time, he gets a failure, but the upload goes on. A
 * check that is not forced then waits for the same upload.
 */
export function checkCheat(callback?: Accepted, showErrors = false, force = false): void {
  const hasNews = run.s_bNeedUploadData || force;
  if (!hasNews && !run.sentUploads) {
    callback?.(true);
    return;
  }
  if (!canSaveRecord()) {
    callback?.(false);
    return;
  }
  if (ServerTool.offline || LOCAL.includes(ChannelConfig.platform)) {
    run.s_bNeedUploadData = false;
    checkMD5();
    if (!callback) return;
    run.s_bNeedUploadData = !saveLocally();
    if (run.s_bNeedUploadData) callback(false);
    else if (ServerTool.offline) ServerTool.checkCheat(null, callback, showErrors);
    else callback(true);
    return;
  }
  const request = { callback: callback && showErrors ? unlessSilent(callback) : callback, showErrors };
  // After tampering nothing is saved, so the upload on its way may lack what the player has done since.
  if (run.sentUploads && !hasNews && run.cheatFlag === 0) run.sentUploads.push(request);
  else run.waitingUploads.push(request);
  if (!run.sentUploads) sendNext();
}

/**
 * Answers with a failure when the server falls silent, or takes far too long. On a slow line, it still answers small
 * questions meanwhile.
 */
function unlessSilent(callback: Accepted): Accepted {
  const { platform } = engine;
  let isWaiting = true;
  let deadline = 0;
  const answer = (accepted: boolean) => {
    if (!isWaiting) return;
    isWaiting = false;
    platform.clearTimer(deadline);
    platform.clearTimer(lastDeadline);
    callback(accepted);
  };
  const lastDeadline = platform.setTimer(() => answer(false), longestWait());
  const renewDeadline = () => {
    platform.clearTimer(deadline);
    deadline = platform.setTimer(() => answer(false), longestSilence());
  };
  // Does not wait for the last answer, which may be lost.
  const ask = () => {
    if (!isWaiting) return;
    const askedAt = platform.now();
    HttpTool.requestGet('syncTime', null, () => {
      if (!isWaiting) return;
      renewDeadline();
      if (platform.now() - askedAt < QUICK_ANSWER) repeatIfLate();
    });
    platform.setTimer(ask, QUESTION_PAUSE);
  };
  renewDeadline();
  platform.setTimer(ask, FIRST_QUESTION);
  return answer;
}

/**
 * Sends a late upload again, since one can get lost without an error. The first one goes on, because the line may only have
 * turned slow.
 */
function repeatIfLate(): void {
  const now = engine.platform.now();
  if (now - run.sentAt < run.repeatAfter) return;
  // Where the first one is answered, the line is as slow as that took. The next upload must not be sent again too soon.
  HttpTool.repeat('savedata/check_cheat', run.repeatAfter, () => {
    run.sentAt = now;
  });
  run.repeatAfter *= 3;
}

// One upload at a time, so that an older state never arrives after a newer one. Callers that come meanwhile are
// answered by the next upload, which sends the latest state.
function sendNext(): void {
  const callers = run.waitingUploads;
  run.waitingUploads = [];
  run.sentUploads = callers;
  run.s_bNeedUploadData = false;
  checkMD5();
  if (run.cheatFlag === 1) countAsOldest(gameRecord.lineage);
  else countSave(gameRecord.lineage, takeFights());
  const { platform } = engine;
  run.sentAt = platform.now();
  // The line may be much better than it was at the last upload.
  run.repeatAfter = Math.min(Math.max(2 * run.uploadTime, 5000), 40_000);
  const finish = (accepted: boolean) => {
    run.sentUploads = null;
    if (accepted) run.uploadTime = platform.now() - run.sentAt;
    else run.s_bNeedUploadData = true;
    if (!run.s_bNeedUploadData) noteSent();
    for (const { callback } of callers) callback?.(accepted);
    if (run.waitingUploads.length > 0 && !run.sentUploads) sendNext();
  };
  const showErrors = callers.some((request) => request.showErrors);
  ServerTool.checkCheat(createUploadBody(), finish, showErrors);
}

/** An older form of upload, which `checkCheat` has replaced: it takes the pending upload where `isServed`. */
function uploadOlderForm(isServed: boolean, callback: Accepted | undefined, send: (savedata: string) => void): void {
  if (!run.s_bNeedUploadData) return;
  run.s_bNeedUploadData = false;
  if (isServed && canSaveRecord()) send(getRecordString());
  else callback?.(false);
}

/** Sends the record in the clear, with a digest of account and time. No save uses it. */
export function uploadDataAuth(callback?: Accepted, showErrors = false): void {
  const { platform } = ChannelConfig;
  uploadOlderForm(platform !== PlatformType.Null && !LOCAL.includes(platform), callback, (savedata) => {
    const timestamp = engine.platform.now();
    const auth = uploadAuth(ServerTool.uid, timestamp);
    ServerTool.uploadDataAuth({ savedata, timestamp, auth }, callback, showErrors);
  });
}

/** Sends the record in the clear, with its tamper flag. No save uses it. */
export function uploadData(callback?: Accepted, showErrors = false): void {
  uploadOlderForm(ChannelConfig.platform === PlatformType.WeChat, callback, (savedata) =>
    ServerTool.uploadData({ savedata, cheat: run.cheatFlag, zip: true }, callback, showErrors),
  );
}
