import type { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../channel/ChannelConfig.ts';
import type { MailEntry } from './protocol.ts';
import { type Answer, command, query, request, showToast } from './request.ts';

// Mail

/** Answers with null when the request fails, which is not the same as an empty mailbox. */
export function getMail(done?: Answer<MailEntry[] | null>): void {
  const answer = (mails: MailEntry[] | null) => done?.(mails?.filter((mail) => Number.isFinite(mail?.id)) ?? null);
  query('mail', { ver: ChannelConfig.gameVer }, answer, { failed: null, offline: [] });
}

export function updateMailStatus(id: number, status: CCD.MailStatus, done?: Answer): void {
  command('mail/update', { id, status }, done, { offline: false });
}

export function delMail(id: number, done?: Answer): void {
  command('mail/del', { id }, done, { offline: false });
}

// Invitations and shares

/** Names the player who invited this one. */
export function addInvite(uid: number, done?: Answer): void {
  command('invite/add', { uid }, done);
}

/** Reports that this player has come far enough to count for the inviter. */
export function inviteSuccess(done?: Answer): void {
  command('invite/success', {}, done);
}

export function getInvites(done?: Answer<number[] | null>): void {
  const answer = (data: { uids: number[] } | null) => done?.(data ? data.uids : null);
  query('invite/data', {}, answer, { failed: null, offline: { uids: [100001, 100007] } });
}

/** Answers with the inviter's id, or -1. A failed request also answers -1, unless there is a `fail` to call. */
export function getInviteBy(done?: Answer<number>, fail?: () => void): void {
  const nobody = () => done?.(-1);
  request('invite/by', {}, { success: ({ uid }) => done?.(uid), failure: fail ?? nobody, offline: nobody });
}

/** Reports whose share opened the game. */
export function addShareUid(shareUid: number, done?: Answer): void {
  command('share/add', { share_uid: shareUid }, (succeeded) => {
    if (succeeded) showToast('toast_enter_success');
    done?.(succeeded);
  });
}

export function getShareDatas(done?: Answer<unknown>): void {
  query('share/data', {}, done, { failed: null });
}

export function getShareAward(id: number, done?: Answer<unknown>): void {
  query('share/get_award', { id }, done, { failed: null });
}

// Weekly shops and notices

/** Answers with the JSON text of this week's `ChAbyssShop` ids. */
export function getAbyssShopData(done?: Answer<string | null>): void {
  query('shopdata/abyss', {}, done, { failed: null, offline: '[50,51,52,53]' });
}

/** Answers with the JSON text of this week's `PubShopData` ids. */
export function getPubShopData(done?: Answer<string | null>): void {
  query('shopdata/pub', {}, done, { failed: null, offline: '[1,2,3,4]' });
}

export function getNotice(version: number | string, done?: Answer<unknown>): void {
  query('notice', { version }, done, { failed: null, offline: { data: null } });
}

export function setSubscribe(templateId: string, time: number, done?: Answer): void {
  command('subscribe', { template_id: templateId, time }, done);
}
