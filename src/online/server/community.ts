import type { CCD } from '../../base/define/CCD.ts';
import { ChannelConfig } from '../channel/ChannelConfig.ts';
import type { MailEntry } from './protocol.ts';
import { type Answer, command, query, showToast } from './request.ts';
import { parseRewards } from './rewards.ts';

// Mail

/** A mail whose attachments cannot be read is left out, so that it stays unclaimed on the server. */
export function getMail(done?: Answer<MailEntry[]>): void {
  const answer = (mails: MailEntry[]) => done?.(mails.filter((mail) => mail && parseRewards(mail.res)));
  query('mail', { ver: ChannelConfig.gameVer }, answer, { failed: [] });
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

/** Answers with the inviter's id, or -1. */
export function getInviteBy(done?: Answer<number>): void {
  query('invite/by', {}, (data: { uid: number }) => done?.(data.uid), { failed: { uid: -1 } });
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
