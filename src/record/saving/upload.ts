import { CD } from '../../base/define/CD.ts';
import { engine } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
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

/** Milliseconds. Shorter than a request's limit, as the screen that waits may hold the input for an animation next. */
const LONGEST_QUEUE = 8000;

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
 */
export function checkCheat(callback?: Accepted, showErrors = false, force = false): void {
  if (!run.s_bNeedUploadData && !force) {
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
    if (!saveLocally()) callback(false);
    else if (ServerTool.offline) ServerTool.checkCheat(null, callback, showErrors);
    else callback(true);
    return;
  }
  run.waitingUploads.push({ callback: callback && run.isUploading ? withDeadline(callback) : callback, showErrors });
  if (!run.isUploading) sendNext();
}

/** A caller that queues behind another upload gets a failure when that takes too long; its upload is still sent. */
function withDeadline(callback: Accepted): Accepted {
  let isAnswered = false;
  const answer = (accepted: boolean) => {
    if (isAnswered) return;
    isAnswered = true;
    engine.platform.clearTimer(timer);
    callback(accepted);
  };
  const timer = engine.platform.setTimer(() => answer(false), LONGEST_QUEUE);
  return answer;
}

// One upload at a time, so that an older state never arrives after a newer one. Callers that come meanwhile are
// answered by the next upload, which sends the latest state.
function sendNext(): void {
  const answered = run.waitingUploads;
  run.waitingUploads = [];
  run.isUploading = true;
  run.s_bNeedUploadData = false;
  checkMD5();
  if (run.cheatFlag === 1) countAsOldest(gameRecord.lineage);
  else countSave(gameRecord.lineage, takeFights());
  const finish = (accepted: boolean) => {
    run.isUploading = false;
    if (!accepted) run.s_bNeedUploadData = true;
    else if (!run.s_bNeedUploadData) noteSent();
    for (const { callback } of answered) callback?.(accepted);
    if (run.waitingUploads.length > 0 && !run.isUploading) sendNext();
  };
  const showErrors = answered.some((request) => request.showErrors);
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
