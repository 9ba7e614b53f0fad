import * as v from 'valibot';
import { ReplyCode } from '../../src/online/server/protocol.ts';
import { requireOtherPlayer } from '../players.ts';
import { Refusal } from '../Refusal.ts';
import { nothing, route, whole } from '../route.ts';

export const invitationRoutes = [
  route('invite/add', v.object({ uid: whole }), async ({ uid: inviter }, { db, player }) => {
    await requireOtherPlayer(db, inviter, player);
    const sql = 'INSERT OR IGNORE INTO invitations (uid, inviter) VALUES (:uid, :inviter)';
    if (!(await db.change(sql, { uid: player.uid, inviter }))) throw new Refusal(ReplyCode.AlreadyInvited);
  }),

  // An invited player counts for the inviter only from here on.
  route('invite/success', nothing, async (_, { db, player: { uid } }) => {
    await db.change('UPDATE invitations SET counts = 1 WHERE uid = :uid', { uid });
  }),

  route('invite/data', nothing, async (_, { db, player: { uid } }) => {
    const invited = await db.all<{ uid: number }>('SELECT uid FROM invitations WHERE inviter = :uid AND counts', {
      uid,
    });
    return { uids: invited.map((row) => row.uid) };
  }),

  route('invite/by', nothing, async (_, { db, player: { uid } }) => {
    const row = await db.first<{ inviter: number }>('SELECT inviter FROM invitations WHERE uid = :uid', { uid });
    return { uid: row?.inviter ?? -1 };
  }),

  // The game never asks for shares again, so they are checked and not kept.
  route('share/add', v.object({ share_uid: whole }), ({ share_uid }, { db, player }) =>
    requireOtherPlayer(db, share_uid, player),
  ),
];
