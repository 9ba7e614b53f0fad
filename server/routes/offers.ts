import * as v from 'valibot';
import { GIFT_CODES } from '../../content/server.ts';
import abyssShop from '../../content/tables/ChAbyssShop.ts';
import pubShop from '../../content/tables/PubShopData.ts';
import { ReplyCode } from '../../src/online/server/protocol.ts';
import { weeks } from '../calendar.ts';
import type { Database } from '../Database.ts';
import { Refusal } from '../Refusal.ts';
import { nothing, route, text } from '../route.ts';
import { writeRewards } from '../wire.ts';

/** Half of a shop's changing goods, as the JSON text of their ids. Each week the choice moves on by one. */
function weeklyGoods(rows: readonly { id: number; week?: number }[], time: number): string {
  const ids = rows.filter(({ week = -1 }) => week >= 0).map(({ id }) => id);
  return JSON.stringify(ids.filter((_, index) => (index + weeks.at(time)) % ids.length < ids.length / 2));
}

/**
 * Whether the stored record shows that a code has not paid, as happens when the reply with its rewards is lost. The
 * database reads the record, because it gives up early on one that is nested without end.
 */
async function isUnpaid(db: Database, uid: number, code: string): Promise<boolean> {
  const found = await db.first(
    `WITH save AS MATERIALIZED (
       SELECT CAST(record AS TEXT) AS text FROM saves WHERE uid = :uid AND json_valid(CAST(record AS TEXT))
     )
     SELECT 1 FROM save WHERE json_type(text, '$.claimedCodes') = 'array'
     AND :code NOT IN (SELECT value FROM json_each(text, '$.claimedCodes'))`,
    { uid, code },
  );
  return found !== undefined;
}

export const offerRoutes = [
  route('code/exchange_res', v.object({ code: text(200) }), async (request, { db, player: { uid } }) => {
    const code = request.code.trim().toUpperCase();
    if (!Object.hasOwn(GIFT_CODES, code)) throw new Refusal(ReplyCode.UnknownGiftCode);
    const isFirstUse = await db.change('INSERT OR IGNORE INTO used_codes VALUES (:uid, :code)', { uid, code });
    if (!isFirstUse && !(await isUnpaid(db, uid, code))) throw new Refusal(ReplyCode.GiftCodeUsed);
    return { res: writeRewards(GIFT_CODES[code]) };
  }),

  route('shopdata/abyss', nothing, (_, { now }) => weeklyGoods(abyssShop.rows, now())),
  route('shopdata/pub', nothing, (_, { now }) => weeklyGoods(pubShop.rows, now())),
];
