import type { RequestOf, UploadBody } from './protocol.ts';
import { type Answer, answerOffline, command, request } from './request.ts';

/** Gets the stored record, which is empty for a slot without one; after a failure only the flag. */
type Downloaded = ((savedata?: string | null, failed?: boolean) => void) | null;

type DownloadPath = 'savedata/download' | 'savedata/download/saveid' | 'savedata/download_other';

/** Uploads the record. Offline it needs no body and succeeds. */
export function checkCheat(body: UploadBody | null, done?: Answer, toast = false): void {
  if (body) command('savedata/check_cheat', body, done, { toast });
  else answerOffline('savedata/check_cheat', () => done?.(true));
}

export function uploadDataAuth(body: RequestOf<'savedata/upload_auth2'>, done?: Answer, toast = false): void {
  command('savedata/upload_auth2', body, done, { offline: false, toast });
}

export function uploadData(body: RequestOf<'savedata/upload'>, done?: Answer, toast = false): void {
  command('savedata/upload', body, done, { offline: false, toast });
}

export function checkDelta(datas: unknown, done?: Answer, toast = false): void {
  command('savedata/check_delta', { datas }, done, { offline: false, toast });
}

export function cheatFlag(done?: Answer): void {
  command('savedata/cheat_flag', {}, done, { offline: false });
}

function download<P extends DownloadPath>(path: P, body: RequestOf<P>, done?: Downloaded, toast = true): void {
  request(path, body, { success: (data) => done?.(data.savedata), failure: () => done?.(undefined, true), toast });
}

export function downloadData(done?: Downloaded, toast = true): void {
  download('savedata/download', {}, done, toast);
}

export function downloadBySaveId(saveid: number, done?: Downloaded, toast = true): void {
  download('savedata/download/saveid', { saveid }, done, toast);
}

/** Only developers may download the record of another player. */
export function downloadOtherData(uid: number, done?: Downloaded, toast = true): void {
  download('savedata/download_other', { uid }, done, toast);
}
