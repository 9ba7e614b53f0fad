import * as v from 'valibot';
import {
  abyssMail,
  BOSS_AWARDS,
  bossMail,
  type MailTexts,
  WELCOME_MAIL,
  WELCOME_REWARDS,
} from '../../content/server.ts';
import abyssRankRewards from '../../content/tables/AbyssRankReward.ts';
import { CCD } from '../../src/base/define/CCD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { type MailEntry, ReplyCode } from '../../src/online/server/protocol.ts';
import { days, weeks } from '../calendar.ts';
import { digest, type Player } from '../players.ts';
import { Refusal } from '../Refusal.ts';
import { natural, type PlayerCall, route, whole } from '../route.ts';
import { PLACE } from '../scores.ts';
import { writeRewards, writeText } from '../wire.ts';

const { DELETED } = CCD.MailStatus;

/** Days for which a mail is kept. They are counted in the calendar, because some have 23 or 25 hours. */
const LIFETIME = 30;

const ABYSS_AWARDS = abyssRankRewards.rows.map(({ min, max, resIResArray }) => ({ min, max, rewards: resIResArray }));

/** The rankings that pay rewards when a period ends. */
const REWARDED = [
  { board: 'abyss', periods: weeks, awards: ABYSS_AWARDS, texts: abyssMail },
  { board: 'boss', periods: days, awards: BOSS_AWARDS, texts: bossMail },
] as const;

interface Mail extends MailTexts {
  topic: string;
  rewards: readonly Reward[];
  sent: number;
}

/**
 * Players' records remember the ids of mails that have paid. So a mail that is sent again, after a backup came back, has
 * the same id, and those of a new database have others. It is a whole number of 52 bits.
 */
const idOf = ({ uid, created }: Player, topic: string): number =>
  Number.parseInt(digest(`${uid} ${created} ${topic}`).slice(0, 13), 16);

/** Sends a mail, unless the player has ever had one of its topic. */
async function send({ db, player }: PlayerCall, { topic, title, text, rewards, sent }: Mail): Promise<void> {
  await db.change(
    `INSERT OR IGNORE INTO mails (id, uid, topic, title, text, rewards, expires)
     VALUES (:id, :uid, :topic, :title, :text, :rewards, :expires)`,
    {
      id: idOf(player, topic),
      uid: player.uid,
      topic,
      title: writeText(title),
      text: writeText(text),
      rewards: writeRewards(rewards),
      // The game names the day until which a mail is kept, so that day is a whole one.
      expires: days.startOf(days.at(sent) + LIFETIME) - 1,
    },
  );
}

/** Rewards are worked out when their owner asks for mail, so the server need not be running at midnight. */
async function sendRankRewards(call: PlayerCall): Promise<void> {
  const { db, player, now } = call;
  const oldest = days.startOf(days.at(now()) - LIFETIME);
  for (const { board, periods, awards, texts } of REWARDED) {
    const unpaid = await db.all<{ period: number; topic: string; place: number }>(
      `SELECT period, board || ' ' || period AS topic, ${PLACE} AS place FROM scores
       WHERE uid = :uid AND board = :board AND period >= :oldest AND period < :current
       AND board || ' ' || period NOT IN (SELECT topic FROM mails WHERE uid = :uid)`,
      { uid: player.uid, area: player.area, board, oldest: periods.at(oldest), current: periods.at(now()) },
    );
    for (const { period, topic, place } of unpaid) {
      const rewards = awards.find(({ min, max }) => min <= place && place <= max)?.rewards;
      if (rewards) await send(call, { topic, ...texts(place), rewards, sent: periods.startOf(period + 1) });
    }
  }
}

async function listMail(call: PlayerCall): Promise<MailEntry[]> {
  const { db, player, now } = call;
  await send(call, { topic: 'welcome', ...WELCOME_MAIL, rewards: WELCOME_REWARDS, sent: player.created });
  await sendRankRewards(call);
  const mails = await db.all<Omit<MailEntry, 'del'>>(
    `SELECT id, title, text AS txt, rewards AS res, status, expires AS time FROM mails
     WHERE uid = :uid AND status != ${DELETED} AND expires > :now ORDER BY expires DESC, id`,
    { uid: player.uid, now: now() },
  );
  return mails.map((mail) => ({ ...mail, del: false }));
}

/** A status only moves forward, so attachments can never be claimed again. */
async function advance({ db, player: { uid } }: PlayerCall, id: number, status: CCD.MailStatus): Promise<void> {
  const sql = 'UPDATE mails SET status = max(status, :status) WHERE id = :id AND uid = :uid';
  if (!(await db.change(sql, { id, uid, status }))) throw new Refusal(ReplyCode.UnknownMail);
}

export const mailRoutes = [
  route('mail', v.object({ ver: natural }), (_, call) => listMail(call)),
  route('mail/update', v.object({ id: whole, status: v.enum(CCD.MailStatus) }), ({ id, status }, call) =>
    advance(call, id, status),
  ),
  route('mail/del', v.object({ id: whole }), ({ id }, call) => advance(call, id, DELETED)),
];
