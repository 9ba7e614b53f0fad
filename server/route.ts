import * as v from 'valibot';
import type { Area } from '../content/server.ts';
import { type KeptLogin, type Path, ReplyCode, type ReplyOf, type RequestOf } from '../src/online/server/protocol.ts';
import type { Database } from './Database.ts';
import { findSession, type Player } from './players.ts';
import { Refusal } from './Refusal.ts';

/** What the server is made of. */
export interface Services {
  db: Database;
  /** The server's clock in milliseconds. */
  now(): number;
  areas: readonly Area[];
  /** The accounts of the players with these ids are developers'. */
  developers: readonly number[];
}

/** One request. */
export interface Call extends Services {
  sessionId: string | undefined;
  /** What the browser has kept. */
  kept: KeptLogin;
  /** Has the browser keep a login, and forget one that is undefined. */
  keep(login: KeptLogin): void;
}

export interface PlayerCall extends Call {
  player: Player;
}

export interface Route<P extends Path = Path> {
  path: P;
  /** Returns the reply's `data`, or throws a `Refusal`. */
  handle(body: Buffer, call: Call): Promise<unknown>;
}

type Schema<P extends Path> = v.GenericSchema<unknown, RequestOf<P>>;
type Reply<P extends Path> = ReplyOf<P> extends null ? void : ReplyOf<P>;
type Handler<P extends Path, Context> = (body: RequestOf<P>, call: Context) => Reply<P> | Promise<Reply<P>>;

/** More than the longest texts of a request take. Deeply nested JSON is so slow to read that 2 MB would take seconds. */
const MAX_JSON_BYTES = 32_768;

/** Reads a JSON body, or refuses it. The record of an upload is no part of it. */
export function parse<Body>(schema: v.GenericSchema<unknown, Body>, body: Buffer): Body {
  if (body.length > MAX_JSON_BYTES) throw new Refusal(ReplyCode.TooLarge);
  try {
    return v.parse(schema, JSON.parse(body.toString()), { abortEarly: true });
  } catch {
    throw new Refusal(ReplyCode.BadRequest);
  }
}

/** Adds the player of the call's session, or refuses the call. */
export async function authenticate(call: Call, { whenBanned = false } = {}): Promise<PlayerCall> {
  const player = await findSession(call.db, call.sessionId);
  if (player.banned && !whenBanned) throw new Refusal(ReplyCode.Banned);
  return { ...call, player };
}

/** An endpoint that needs no session. */
export function openRoute<P extends Path>(path: P, schema: Schema<P>, handler: Handler<P, Call>): Route<P> {
  return { path, handle: async (body, call) => handler(parse(schema, body), call) };
}

/** An endpoint for a player who is logged in. */
export function route<P extends Path>(
  path: P,
  schema: Schema<P>,
  handler: Handler<P, PlayerCall>,
  options?: { whenBanned: boolean },
): Route<P> {
  return {
    path,
    async handle(body, call) {
      const playerCall = await authenticate(call, options);
      return handler(parse(schema, body), playerCall);
    },
  };
}

// The kinds of fields that requests have.
export const nothing = v.object({});
export const whole = v.pipe(v.number(), v.safeInteger());
export const natural = v.pipe(whole, v.minValue(0));
export const amount = v.pipe(v.number(), v.finite(), v.minValue(0));
export const slot = v.picklist([1, 2]);
export const text = (maxLength: number) => v.pipe(v.string(), v.maxLength(maxLength));
/** Half a surrogate pair has no UTF-8 form, so tokens that differ only there would share an account. */
export const token = v.pipe(text(4096), v.regex(/^\P{Surrogate}+$/u));
