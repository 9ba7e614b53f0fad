import { accessSync, constants, mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Client, createClient, type InValue } from '@libsql/client';

/** Only a local database takes them. */
const FILE_SETTINGS = `
  -- Records are large, and large pages write them faster.
  PRAGMA page_size = 16384;
  PRAGMA synchronous = NORMAL;
`;

const RANKED_SCORES = `SELECT area, board, period, score, score2, time, uid
    FROM scores JOIN players USING (uid) WHERE NOT banned`;
const ADD_PLACE = `INSERT INTO places ${RANKED_SCORES} AND (board, period, uid) = (new.board, new.period, new.uid);`;
const REMOVE_PLACE = 'DELETE FROM places WHERE (uid, board, period) = (old.uid, old.board, old.period);';

/**
 * Also adds to a database of an older build what it lacks, but no column to a table that it has. That build can go on using
 * it, because triggers alone write what makes reading fast, `places` and `like_counts`.
 */
const SCHEMA = `
  -- One row for each platform token. Tokens and session ids are stored only as digests.
  CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY,
    channel INTEGER NOT NULL,
    identity TEXT NOT NULL,
    area INTEGER NOT NULL,
    slot INTEGER NOT NULL,
    session TEXT UNIQUE,
    session_uid INTEGER,
    UNIQUE (channel, identity)
  );

  -- The accounts of visitors. A visitor who binds a store's token can still log in as before, because the game may not
  -- hear that the binding succeeded.
  CREATE TABLE IF NOT EXISTS visitors (
    channel INTEGER NOT NULL,
    identity TEXT NOT NULL,
    account INTEGER NOT NULL,
    PRIMARY KEY (channel, identity)
  );
  CREATE INDEX IF NOT EXISTS visitors_by_account ON visitors (account);
  -- A new account can get the id of a deleted one.
  CREATE TRIGGER IF NOT EXISTS account_removed AFTER DELETE ON accounts BEGIN
    DELETE FROM visitors WHERE account = old.id;
  END;

  -- An account has one player in each save slot of each area.
  CREATE TABLE IF NOT EXISTS players (
    uid INTEGER PRIMARY KEY,
    account INTEGER NOT NULL,
    area INTEGER NOT NULL,
    slot INTEGER NOT NULL,
    created INTEGER NOT NULL,
    nickname TEXT NOT NULL DEFAULT '',
    avatar TEXT,
    banned INTEGER NOT NULL DEFAULT 0,
    UNIQUE (account, area, slot)
  );
  CREATE INDEX IF NOT EXISTS players_by_area ON players (area, account);

  CREATE TABLE IF NOT EXISTS saves (
    uid INTEGER PRIMARY KEY,
    session TEXT NOT NULL,
    sent INTEGER NOT NULL,
    version INTEGER NOT NULL,
    tampered INTEGER NOT NULL,
    record BLOB NOT NULL
  );

  CREATE TABLE IF NOT EXISTS orders (
    id TEXT NOT NULL UNIQUE,
    uid INTEGER NOT NULL,
    product TEXT NOT NULL,
    sub_id TEXT NOT NULL,
    status INTEGER NOT NULL
  );
  CREATE INDEX IF NOT EXISTS orders_by_player ON orders (uid, status);

  -- Each player's best result on each ranking. The period is a day, a week, or 0 for rankings that never end.
  CREATE TABLE IF NOT EXISTS scores (
    board TEXT NOT NULL,
    period INTEGER NOT NULL,
    uid INTEGER NOT NULL,
    score REAL NOT NULL,
    score2 REAL NOT NULL,
    info TEXT NOT NULL,
    time INTEGER NOT NULL,
    PRIMARY KEY (board, period, uid)
  );
  CREATE INDEX IF NOT EXISTS scores_by_player ON scores (uid, board, period);

  -- The rankings of each area, without banned players. They also follow what a host changes by hand.
  CREATE TABLE IF NOT EXISTS places AS ${RANKED_SCORES};
  CREATE INDEX IF NOT EXISTS places_in_order ON places (area, board, period, score DESC, score2 DESC, time, uid);
  CREATE UNIQUE INDEX IF NOT EXISTS places_by_player ON places (uid, board, period);
  CREATE TRIGGER IF NOT EXISTS score_added AFTER INSERT ON scores BEGIN ${ADD_PLACE} END;
  CREATE TRIGGER IF NOT EXISTS score_changed AFTER UPDATE ON scores BEGIN ${REMOVE_PLACE} ${ADD_PLACE} END;
  CREATE TRIGGER IF NOT EXISTS score_removed AFTER DELETE ON scores BEGIN ${REMOVE_PLACE} END;
  CREATE TRIGGER IF NOT EXISTS player_changed AFTER UPDATE OF area, banned ON players BEGIN
    -- Runs "score_changed".
    UPDATE scores SET uid = uid WHERE uid = new.uid;
  END;
  CREATE TRIGGER IF NOT EXISTS player_removed AFTER DELETE ON players BEGIN
    DELETE FROM places WHERE uid = old.uid;
  END;

  CREATE TABLE IF NOT EXISTS likes (
    uid INTEGER NOT NULL,
    sender INTEGER NOT NULL,
    day INTEGER NOT NULL,
    PRIMARY KEY (uid, sender, day)
  );
  CREATE TABLE IF NOT EXISTS like_counts AS SELECT uid, count(*) AS likes FROM likes GROUP BY uid;
  CREATE UNIQUE INDEX IF NOT EXISTS like_counts_by_player ON like_counts (uid);
  CREATE TRIGGER IF NOT EXISTS like_added AFTER INSERT ON likes BEGIN
    INSERT INTO like_counts VALUES (new.uid, 1) ON CONFLICT DO UPDATE SET likes = likes + 1;
  END;
  CREATE TRIGGER IF NOT EXISTS like_removed AFTER DELETE ON likes BEGIN
    UPDATE like_counts SET likes = likes - 1 WHERE uid = old.uid;
  END;

  -- The topic keeps a mail from being sent twice, so deleted mails stay here with that status.
  CREATE TABLE IF NOT EXISTS mails (
    id INTEGER PRIMARY KEY,
    uid INTEGER NOT NULL,
    topic TEXT NOT NULL,
    title TEXT NOT NULL,
    text TEXT NOT NULL,
    rewards TEXT NOT NULL,
    expires INTEGER NOT NULL,
    status INTEGER NOT NULL DEFAULT 0,
    UNIQUE (uid, topic)
  );

  CREATE TABLE IF NOT EXISTS used_codes (
    uid INTEGER NOT NULL,
    code TEXT NOT NULL,
    PRIMARY KEY (uid, code)
  );

  CREATE TABLE IF NOT EXISTS invitations (
    uid INTEGER PRIMARY KEY,
    inviter INTEGER NOT NULL,
    counts INTEGER NOT NULL DEFAULT 0
  );
  CREATE INDEX IF NOT EXISTS invitations_by_inviter ON invitations (inviter);
`;

/**
 * Fails where this user may only read the file or its folder, as with a backup that somebody else has put back. SQLite
 * finds that out only when a row changes.
 */
const TRY_TO_WRITE = "INSERT INTO used_codes VALUES (0, ''); DELETE FROM used_codes WHERE uid = 0;";

/** Milliseconds for which a statement waits while another process writes, such as one that adds an index. */
const LONGEST_WAIT = 60_000;

/** Milliseconds that a hosted database may take to answer. The game waits no longer for its server. */
const LONGEST_ANSWER = 15_000;

/** Asks a hosted database. Without the limit, lost answers would hold up all later questions for minutes. */
async function ask(request: Request): Promise<Response> {
  try {
    return await fetch(request, { signal: AbortSignal.timeout(LONGEST_ANSWER) });
  } catch (cause) {
    throw new Error(`The database at ${new URL(request.url).host} cannot be reached`, { cause });
  }
}

/** The file of a local database. Its URL can also name a relative path, which the standard has no way to do. */
const fileOf = (url: string): string =>
  url.startsWith('file://') ? fileURLToPath(url) : decodeURIComponent(url.slice('file:'.length));

/**
 * Closes a client. Right after libSQL has freed the connection to a file, it reads that memory again, which can end the
 * process on Windows. It doesn't while a statement uses the connection; then both go when the statement is collected as
 * garbage.
 */
export async function closeClient(client: Client): Promise<void> {
  if (client.protocol === 'file') await client.execute('SELECT 1');
  client.close();
}

/** The values of a statement's `:name` parameters. */
type Values = Record<string, InValue>;

/** The server's SQLite database. A write is in the file when its promise resolves. */
export class Database {
  private constructor(private readonly client: Client) {}

  /** Opens or creates the database at a URL such as "file:data/game.db", ":memory:" or "libsql://example.com". */
  static async open(url: string): Promise<Database> {
    if (url.startsWith('file:')) {
      const folder = dirname(fileOf(url));
      mkdirSync(folder, { recursive: true });
      // SQLite's own error for a folder that this user may not write to is only a number.
      accessSync(folder, constants.W_OK);
    }
    const isLocal = /^(file|:memory):/i.test(url);
    // The client's messages can show the address, so the token is no part of it.
    const [address, authToken] = url.split('?authToken=');
    // One connection to a file runs the statements in the order they are asked for, and keeps its settings. A hosted
    // database answers slowly, so it is asked many at once.
    const concurrency = isLocal ? 1 : undefined;
    const client = createClient({ url: address, authToken, concurrency, timeout: LONGEST_WAIT, fetch: ask });
    if (isLocal) {
      await client.executeMultiple(FILE_SETTINGS);
      // Of servers that create a file together, one succeeds, and that is enough.
      await client.execute('PRAGMA journal_mode = WAL').catch(() => {});
    }
    // In one transaction, so that no other server writes a score between a table and its triggers.
    await client.executeMultiple(`BEGIN IMMEDIATE; ${SCHEMA} ${TRY_TO_WRITE} COMMIT;`);
    return new Database(client);
  }

  /** The rows of a query. `Row` names the columns that it selects. */
  async all<Row>(sql: string, args: Values = {}): Promise<Row[]> {
    return (await this.client.execute({ sql, args })).rows as Row[];
  }

  async first<Row>(sql: string, args: Values = {}): Promise<Row | undefined> {
    return (await this.all<Row>(sql, args))[0];
  }

  /** Runs a statement and returns whether it changed a row. */
  async change(sql: string, args: Values): Promise<boolean> {
    return (await this.client.execute({ sql, args })).rowsAffected > 0;
  }

  close(): Promise<void> {
    return closeClient(this.client);
  }
}
