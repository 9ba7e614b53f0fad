import { randomBytes } from 'node:crypto';
import * as v from 'valibot';
import { GD } from '../../src/base/define/GD.ts';
import {
  type KeptLogin,
  type LoginData,
  type LoginRequest,
  type PreloginData,
  ReplyCode,
  VISITOR_MARK,
} from '../../src/online/server/protocol.ts';
import { visibleName } from '../../src/online/server/visibleName.ts';
import { digest, isDeveloper, type Player } from '../players.ts';
import { Refusal } from '../Refusal.ts';
import { type Call, natural, nothing, openRoute, route, slot, text, token, whole } from '../route.ts';
import { storeLast } from './saves.ts';

const FIRST_UID = 100_001;
const BANNED = -1;

const LOGIN_PATHS = [
  'login',
  'login/wx150',
  'login/tt150',
  'login/tap211',
  'login/hy211',
  'login/user',
  'login/bramor',
  'login/pvr',
] as const;

const loginRequest = v.object({
  channel: natural,
  code: v.optional(token),
  sign: v.optional(token),
  area: v.optional(whole),
  saveid: slot,
});

/** Empty for a player without a name, but never invisible. */
const nickname = v.pipe(
  text(200),
  v.check((name) => visibleName(name) === name),
);

/** A visitor's token also leads to the account that he has bound. */
const ACCOUNT_OF_TOKEN = `coalesce(
  (SELECT id FROM accounts WHERE (channel, identity) = (:channel, :identity)),
  (SELECT account FROM visitors WHERE (channel, identity) = (:channel, :identity))
)`;

// A host may delete accounts and players by hand, and no newcomer may get what is left of them. So a new id is higher
// than every one that is still found anywhere.
const LAST_ACCOUNT = 'SELECT id FROM accounts UNION ALL SELECT account FROM players ORDER BY 1 DESC LIMIT 1';
const LAST_UID = `
  SELECT uid FROM players UNION ALL SELECT uid FROM saves UNION ALL SELECT uid FROM orders
  UNION ALL SELECT uid FROM scores UNION ALL SELECT uid FROM mails UNION ALL SELECT uid FROM used_codes
  UNION ALL SELECT uid FROM likes UNION ALL SELECT uid FROM invitations UNION ALL SELECT inviter FROM invitations
  ORDER BY 1 DESC LIMIT 1`;

interface Account {
  id: number;
  area: number;
  slot: number;
}

function findAccount({ db }: Call, channel: number, openid: string): Promise<Account | undefined> {
  const token = { channel, identity: digest(openid) };
  return db.first<Account>(`SELECT id, area, slot FROM accounts WHERE id = ${ACCOUNT_OF_TOKEN}`, token);
}

/** Refuses an area that does not exist, and a full one unless the account already plays there. */
async function checkArea({ db, areas }: Call, area: number, account: Account | undefined): Promise<void> {
  const found = areas.find(({ id }) => id === area);
  if (!found) throw new Refusal(ReplyCode.UnknownArea);
  if (found.capacity === undefined) return;
  const isFull = await db.first(
    `SELECT 1 WHERE NOT EXISTS (SELECT 1 FROM players WHERE account = :account AND area = :area)
     AND (SELECT count(DISTINCT account) FROM players WHERE area = :area) >= :capacity`,
    { area, account: account?.id ?? null, capacity: found.capacity },
  );
  if (isFull) throw new Refusal(ReplyCode.AreaFull);
}

async function permissionOf({ db, developers }: Call, player: Player): Promise<number> {
  if (player.banned) return BANNED;
  return (await isDeveloper(db, player, developers)) ? GD.Permission.GM : GD.Permission.Normal;
}

const keptLogin = (openid: string): KeptLogin =>
  openid.startsWith(VISITOR_MARK) ? { visitor: openid } : { account: openid };

/** No store can be asked whether a token is genuine, so the token itself is the account. */
async function logIn(request: LoginRequest, call: Call): Promise<LoginData> {
  const { db } = call;
  const { channel, saveid: slot } = request;
  const openid = request.code ?? request.sign;
  if (!openid) throw new Refusal(ReplyCode.BadRequest);
  const known = await findAccount(call, channel, openid);
  const area = request.area ?? known?.area ?? call.areas[0].id;
  await checkArea(call, area, known);

  // Another server may have made the account since, or bound it to another token.
  const [{ account, session }] = await db.all<{ account: number; session: string | null }>(
    `INSERT INTO accounts (id, channel, identity, area, slot)
     VALUES (coalesce(:known, ${ACCOUNT_OF_TOKEN}, (${LAST_ACCOUNT}) + 1), :channel, :identity, :area, :slot)
     ON CONFLICT DO UPDATE SET area = :area, slot = :slot RETURNING id AS account, session`,
    { known: known?.id ?? null, channel, identity: digest(openid), area, slot },
  );
  if (openid.startsWith(VISITOR_MARK)) {
    const visitor = { channel, identity: digest(openid), account };
    await db.change('INSERT OR REPLACE INTO visitors VALUES (:channel, :identity, :account)', visitor);
  }
  const isNew = await db.change(
    `INSERT OR IGNORE INTO players (uid, account, area, slot, created)
     VALUES (coalesce((${LAST_UID}) + 1, ${FIRST_UID}), :account, :area, :slot, :now)`,
    { account, area, slot, now: call.now() },
  );
  const [player] = await db.all<Player>(
    'SELECT * FROM players WHERE account = :account AND area = :area AND slot = :slot',
    { account, area, slot },
  );
  if (session) await storeLast(db, session);
  // An account has one session, so this ends the older one.
  const sessionid = randomBytes(24).toString('base64url');
  await db.change('UPDATE accounts SET session = :session, session_uid = :uid WHERE id = :account', {
    session: digest(sessionid),
    uid: player.uid,
    account,
  });
  call.keep(keptLogin(openid));
  const { uid, nickname, avatar, created } = player;
  const permission = await permissionOf(call, player);
  return { uid, openid, permission, nickname, avatar, sessionid, first_login: created, is_new: isNew };
}

export const accountRoutes = [
  openRoute(
    'login/pre',
    v.object({ channel: natural, code: v.optional(token) }),
    async ({ channel, code }, call): Promise<PreloginData | null> => {
      const account = code ? await findAccount(call, channel, code) : undefined;
      return account ? { area: account.area, saveid: account.slot } : null;
    },
  ),

  openRoute('login/kept', nothing, (_, { kept }) => kept),

  ...LOGIN_PATHS.map((path) => openRoute(path, loginRequest, logIn)),

  route(
    'login/clear',
    nothing,
    async (_, { db, sessionId = '', player: { account } }) => {
      await storeLast(db, digest(sessionId));
      await db.change('UPDATE accounts SET session = NULL WHERE id = :account', { account });
    },
    { whenBanned: true },
  ),

  // Only the next start uses the new slot: the running session goes on saving to its own.
  route(
    'login/saveid',
    v.object({ saveid: slot }),
    async ({ saveid }, { db, player: { account } }) => {
      await db.change('UPDATE accounts SET slot = :saveid WHERE id = :account', { saveid, account });
    },
    { whenBanned: true },
  ),

  route('login/bind', v.object({ openid: token }), async ({ openid }, { db, keep, player: { account } }) => {
    // A visitor who has not heard of his binding can repeat it. Another account would take the game from the first.
    const isBound = await db.change(
      `UPDATE OR IGNORE accounts SET identity = :identity WHERE id = :account AND (identity = :identity OR NOT EXISTS
       (SELECT 1 FROM visitors WHERE account = accounts.id AND visitors.identity != accounts.identity))`,
      { identity: digest(openid), account },
    );
    if (!isBound) throw new Refusal(ReplyCode.AlreadyBound);
    keep({ account: openid, visitor: undefined });
  }),

  route(
    'userinfo/update',
    v.object({ nickname, avatar: v.nullish(text(2000)) }),
    async ({ nickname, avatar = null }, { db, player: { uid } }) => {
      await db.change('UPDATE players SET nickname = :nickname, avatar = :avatar WHERE uid = :uid', {
        nickname,
        avatar,
        uid,
      });
    },
  ),

  // The game sends this whenever the developer panel opens, so that only developers get away with it.
  route('user/role/ban_self', v.object({ reason: text(200) }), async (_, { db, player, developers }) => {
    if (await isDeveloper(db, player, developers)) return;
    await db.change('UPDATE players SET banned = 1 WHERE uid = :uid', { uid: player.uid });
  }),

  route('cheat', v.object({ type: natural, info: v.optional(text(200)) }), (report, { player }) => {
    console.warn(`Cheat report from player ${player.uid}: ${JSON.stringify(report)}`);
  }),
];
