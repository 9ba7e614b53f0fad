import { AD } from '../../base/define/AD.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { session } from '../../online/server/session.ts';
import type { GameRecord } from '../../record/GameRecord.ts';
import { gameRecord } from '../../record/live.ts';
import { Invited } from '../../record/progress/level.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

/** With null friends the request fails. */
const invitations = (inviter: number, friends: number | null, record: Partial<GameRecord>) => () => {
  pretend(session, { uid: 100042 });
  pretend(ServerTool, {
    getInviteBy: (done) => done?.(inviter),
    getInvites: (done) => done?.(friends === null ? null : Array(friends).fill(0)),
  });
  pretend(gameRecord, { inviteProgress: 0, ...record });
  opening(AD.CptName.ViewInvite)();
};

export default {
  ViewInvite: invitations(-1, 0, { iLv: 4, inviteExtra: Invited.No }),
  'ViewInvite-bound': invitations(100001, 4, { inviteExtra: Invited.Yes, inviteProgress: 1 }),
  'ViewInvite-late': invitations(-1, 30, { iLv: 20, inviteExtra: Invited.Over, inviteProgress: 6 }),
  'ViewInvite-failed': invitations(-1, null, {}),
  ViewInviteTip: opening(AD.CptName.ViewInviteTip),
} satisfies Samples;
