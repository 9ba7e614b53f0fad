import { randomBytes } from 'node:crypto';
import * as v from 'valibot';
import { CCD } from '../../src/base/define/CCD.ts';
import { type OrderRequest, type PaidOrder, ReplyCode } from '../../src/online/server/protocol.ts';
import { Refusal } from '../Refusal.ts';
import { type Call, nothing, openRoute, type PlayerCall, route, text } from '../route.ts';

const { UNPAY, PAYED, FINISHED } = CCD.OrderStatus;

const goods = v.object({ prod_id: text(64), sub_id: text(64) });
const order = v.object({ order_id: text(64) });

type OrderId = v.InferOutput<typeof order>;

const randomId = (): string => randomBytes(16).toString('hex');

async function create({ prod_id, sub_id }: OrderRequest, { db, player: { uid } }: PlayerCall): Promise<OrderId> {
  const order_id = randomId();
  await db.change(`INSERT INTO orders VALUES (:order_id, :uid, :prod_id, :sub_id, ${UNPAY})`, {
    order_id,
    uid,
    prod_id,
    sub_id,
  });
  return { order_id };
}

async function find({ order_id }: OrderId, { db, player: { uid } }: PlayerCall): Promise<{ status: CCD.OrderStatus }> {
  const found = await db.first<{ status: CCD.OrderStatus }>(
    'SELECT status FROM orders WHERE id = :order_id AND uid = :uid',
    { order_id, uid },
  );
  if (!found) throw new Refusal(ReplyCode.UnknownOrder);
  return found;
}

/** A store's notice. A repeated one does not reopen an order that is finished. */
async function markPaid({ order_id }: OrderId, { db }: Call): Promise<void> {
  if (!(await db.change(`UPDATE orders SET status = max(status, ${PAYED}) WHERE id = :order_id`, { order_id }))) {
    throw new Refusal(ReplyCode.UnknownOrder);
  }
}

async function finish({ order_id }: OrderId, call: PlayerCall): Promise<void> {
  if ((await find({ order_id }, call)).status === UNPAY) throw new Refusal(ReplyCode.OrderNotPaid);
  await call.db.change(`UPDATE orders SET status = ${FINISHED} WHERE id = :order_id`, { order_id });
}

export const orderRoutes = [
  route('pay/create_recharge', goods, create),

  // Where a store would get a signed order, the pay sheet gets the order's id.
  route('pay/alipay_order', goods, async (request, call) => {
    const { order_id } = await create(request, call);
    return { order_id, order_str: order_id };
  }),
  route('pay/wechat_order', goods, async (request, call) => {
    const { order_id } = await create(request, call);
    return { order_id, prepay_id: order_id, ts: Math.floor(call.now() / 1000), nonce: randomId(), sign: '' };
  }),

  route('store/pay', order, async (request, call) => {
    await find(request, call);
    await markPaid(request, call);
  }),
  openRoute('pay/result_pvr', order, markPaid),

  route('pay/recharge_order', order, find),
  route('pay/recharge_orders', nothing, (_, { db, player: { uid } }) =>
    db.all<PaidOrder>(
      `SELECT id AS orderId, product AS prodId, sub_id AS subId FROM orders
       WHERE uid = :uid AND status = ${PAYED} ORDER BY rowid`,
      { uid },
    ),
  ),
  route('pay/finish_recharge', order, finish),
  route('pay/finish', order, finish),
];
