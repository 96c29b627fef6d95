// The pay service for phones. The phone's store has taken the money: it signs what was bought, by whom, and that proof brings
// the goods, once. The store itself is a stand-in here; it signs whatever is bought and charges nothing.
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import type { World } from '../../core/world';
import { goods, HALL_MALL_TABLE } from '../../tables/shop';
import { sell } from './orders';

/** What the store has sold. */
interface Receipt {
  orderId: string;
  productId: string;
  /** The buyer, who gets the goods whoever shows the proof. */
  userId: number;
}

/** Numbers of settled purchases that are remembered for each player. An older proof would bring its goods once more. */
const REMEMBERED = 1000;
/** Characters of such a number. Stores write some thirty. */
const LONGEST = 100;

const YUAN_A_DOLLAR = 7;
/** The price that is struck out, as a multiple of the real one. */
const REDUCED_FROM = 1.25;

const booksOf = (player: Player) => player.keep('phonePay', () => ({ settled: [] as string[] }));

const REFUSED = { status: 'fail' };
const ACCEPTED = { status: 'success' };

const buyerOf = (fields: URLSearchParams, world: World) => world.accounts.get(Number(fields.get('userid')));

/** Phones want an order before they show the proof. Anybody can place one, so only the proof counts. */
const order = (fields: URLSearchParams, world: World) =>
  buyerOf(fields, world) && goods(fields.get('payItem') ?? '')
    ? { ...ACCEPTED, orderid: randomBytes(8).toString('hex') }
    : REFUSED;

/** A proof that is shown again is accepted, since the first answer may have been lost, but brings nothing more. */
function settle(fields: URLSearchParams, world: World) {
  const player = buyerOf(fields, world);
  const receipt = fields.has('receipt') ? appleReceipt(fields, world) : googleReceipt(fields, world);
  if (!player || receipt?.userId !== player.id) return REFUSED;
  const { settled } = booksOf(player);
  const number = String(receipt.orderId).slice(0, LONGEST);
  if (settled.includes(number)) return kept(world);
  const purchase = goods(fields.get('payItem') ?? '');
  if (!purchase || !isSoldAs(purchase.id, receipt.productId)) return REFUSED;
  settled.push(number);
  if (settled.length > REMEMBERED) settled.shift();
  sell(player, purchase, world);
  return kept(world);
}

/** The phone forgets what is accepted: so it is on the disk first. */
function kept(world: World) {
  world.accounts.save();
  return ACCEPTED;
}

function isSoldAs(product: string, storeId: string) {
  const row = HALL_MALL_TABLE[product];
  return !!row && [row.productIDApple, row.productIDGoogle].includes(storeId);
}

// ── the store's proof ──

const sealOf = (data: string, world: World) => {
  const { secret } = world.shared.keep('phoneStore', () => ({ secret: randomBytes(32).toString('hex') }));
  return createHmac('sha256', secret).update(data).digest('base64');
};

const googleReceipt = (fields: URLSearchParams, world: World) =>
  opened(fields.get('INAPP_PURCHASE_DATA'), fields.get('INAPP_DATA_SIGNATURE'), world);

function appleReceipt(fields: URLSearchParams, world: World) {
  const [data, seal] = (fields.get('receipt') ?? '').split('.');
  return opened(Buffer.from(data ?? '', 'base64').toString(), seal, world);
}

function opened(data: string | null, seal: string | null | undefined, world: World): Receipt | undefined {
  if (!data || !seal) return undefined;
  const own = Buffer.from(sealOf(data, world));
  const shown = Buffer.from(seal);
  return own.length === shown.length && timingSafeEqual(own, shown) ? JSON.parse(data) : undefined;
}

/** Whoever shows his login may buy, but only for himself. */
function isFor(player: Player | undefined, data: string) {
  try {
    return !!player && JSON.parse(data).userId === player.id;
  } catch {
    return false;
  }
}

export default feature({
  forms: {
    '/index.php/Pay/Getorder/index.php': order,
    '/index.php/pay/notify/notify_60268635': settle,
  },
  pages: {
    phoneStore: (query, world, player) => {
      const data = query.get('data') ?? '';
      return isFor(player, data) ? { data, seal: sealOf(data, world) } : undefined;
    },
    /** Prices as a foreign store shows them, with a reduction. */
    phonePrice: (query) => {
      const id = query.get('productId') ?? '';
      const row = Object.values(HALL_MALL_TABLE).find((one) => one.productIDApple === id || one.productIDGoogle === id);
      const write = (yuan: number) => `$${(yuan / YUAN_A_DOLLAR).toFixed(2)}`;
      return row && { price: write(row.amount), oriPrice: write(row.amount * REDUCED_FROM), pricecurrency: 'USD' };
    },
  },
});
