import { CD } from '../../base/define/CD.ts';
import { run } from '../live.ts';
import { ports } from '../ports.ts';
import { checkMD5 } from './guard.ts';
import { hasWholeRecord, saveLocally } from './save.ts';
import { createUploadBody } from './uploadBody.ts';

const { PlatformType } = CD;

/** Platforms whose players have no record on a server. */
const LOCAL: readonly CD.PlatformType[] = [
  PlatformType.Oppo,
  PlatformType.Vivo,
  PlatformType.QQ,
  PlatformType.UC,
  PlatformType.KuaiShou,
];

/**
 * Sends the record if the server lacks something of it, or in any case when forced, and tells whether the server has
 * accepted it. Where records are never sent, a local save takes its place.
 */
export function checkCheat(callback?: (accepted: boolean) => void, showErrors = false, force = false): void {
  if (!run.s_bNeedUploadData && !force) {
    callback?.(true);
    return;
  }
  if (!hasWholeRecord()) {
    callback?.(false);
    return;
  }
  const { ServerTool, ChannelConfig } = ports;
  if (ServerTool.offline || LOCAL.includes(ChannelConfig.platform)) {
    run.s_bNeedUploadData = false;
    checkMD5();
    if (!callback) return;
    if (!saveLocally()) callback(false);
    else if (ServerTool.offline) ServerTool.checkCheat(null, callback, showErrors);
    else callback(true);
    return;
  }
  run.waitingUploads.push({ callback, showErrors });
  if (!run.isUploading) sendNext();
}

// One upload at a time, so that an older state never arrives after a newer one. Whoever asks meanwhile is answered by
// the next, which holds the record as it is then.
function sendNext(): void {
  const answered = run.waitingUploads;
  run.waitingUploads = [];
  run.isUploading = true;
  run.s_bNeedUploadData = false;
  checkMD5();
  const finish = (accepted: boolean) => {
    run.isUploading = false;
    if (!accepted) run.s_bNeedUploadData = true;
    for (const { callback } of answered) callback?.(accepted);
    if (run.waitingUploads.length > 0 && !run.isUploading) sendNext();
  };
  const showErrors = answered.some((wish) => wish.showErrors);
  ports.ServerTool.checkCheat(createUploadBody(), finish, showErrors);
}
