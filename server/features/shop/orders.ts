// What has been sold: each order counts once, is handed over at once or when the store says so, and survives a restart
// meanwhile.
import { HOUR } from '#core/base/days';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { TreasureChangeType } from '#core/proto/enums';
import type { Player } from '../../core/player';
import { booksOf, timesSold, type Waiting } from '../../core/sold';
import { standingOf } from '../../core/standing';
import type { World } from '../../core/world';
import { changes, type Items, itemList } from '../../tables/amounts';
import { ENERGY_ROOM } from '../../tables/rooms';
import { goods, mallGoods, mallOffer, type Purchase, worthOf } from '../../tables/shop';
import { vipLevelOf } from '../../tables/vip';
import { pay } from '../account/profile';

/** Numbers of orders that are remembered, for each player. */
const REMEMBERED = 50;
/** Milliseconds from the login until the player sees the hall, where purchases are shown. */
const ON_HIS_WAY = 5000;
/** Milliseconds until a full disk is tried again. */
const AGAIN = 1000;
/** Milliseconds by which timers may be early. */
const MOMENT = 20;

/** Yuan for what has not arrived yet. */
export const yuanOnTheWay = (player: Player) =>
  booksOf(player).waiting.reduce((sum, { product }) => sum + (goods(product)?.amount ?? 0), 0);

/** Books a purchase, and hands it over after so many milliseconds, or as soon as the player is there to see it. */
export function sell(player: Player, purchase: Purchase, world: World, order = '', delay = 0) {
  const { numbers, sold, waiting } = booksOf(player);
  const gives = contentsOf(player, purchase, world);
  if (order) numbers.push(order);
  if (numbers.length > REMEMBERED) numbers.shift();
  sold[purchase.id] = timesSold(player, purchase.id) + 1;
  player.did('bought', { product: purchase.id });
  const one = { product: purchase.id, gives, due: world.now() + delay };
  waiting.push(one);
  if (delay) awaitDelivery(one, player, world);
  else bringDue(player, world);
}

/** For a player who has just come: what has arrived while he was away, and what is still on its way. */
export function welcomeBack(player: Player, world: World) {
  for (const one of booksOf(player).waiting) awaitDelivery(one, player, world, ON_HIS_WAY);
}

/** Delivers a purchase when it is due. If the player is away then, or the server restarts, `welcomeBack` does it. */
function awaitDelivery({ due }: Waiting, player: Player, world: World, atLeast = 0) {
  const wait = Math.max(atLeast, due - world.now() + MOMENT);
  world.after(wait, () => bringDue(player, world));
}

/** Delivers only while the player is connected, so that he sees what he has paid for. */
function bringDue(player: Player, world: World) {
  const session = world.sessionOf(player);
  session?.whenThere(() => session === world.sessionOf(player) && deliverDue(player, world));
}

/**
 * Like an answer, the news comes once it is on the disk: a server that is killed in between would bring the goods again. Until
 * there is room for it, the purchase stays on its way.
 */
function deliverDue(player: Player, world: World) {
  const { waiting } = booksOf(player);
  const arrived = waiting.filter(({ due }) => due <= world.now());
  if (!arrived.length) return;
  if (!world.accounts.hasRoom()) return world.after(AGAIN, () => bringDue(player, world));
  const tell = world.sessionOf(player)?.hold();
  for (const one of arrived) {
    waiting.splice(waiting.indexOf(one), 1);
    const purchase = goods(one.product);
    if (purchase) deliver(player, purchase, one.gives, world);
  }
  try {
    world.accounts.save();
  } finally {
    tell?.();
  }
}

/** What a purchase brings this player now. */
function contentsOf(player: Player, purchase: Purchase, world: World): Items {
  // a pack that opens something has nothing more to open the second time, so its price is paid out
  if (!purchase.gives.length && timesSold(player, purchase.id)) return worthOf(purchase);
  const inMall = mallGoods(purchase.id);
  if (!inMall) {
    const brings = world.features.map((one) => one.brings?.[purchase.id]).find((one) => one);
    return brings?.(player, world) ?? purchase.gives;
  }
  const { item, count, bonus, isFirst } = mallOffer(inMall, timesSold(player, purchase.id), vipLevelOf(player));
  return [[item, count * (isFirst ? 2 : 1) + bonus]];
}

/** Gives what has been bought, and tells the player. */
function deliver(player: Player, { id, amount, cannon, frameHours = 0 }: Purchase, gives: Items, world: World) {
  const now = world.now();
  const standing = standingOf(player);
  if (frameHours) standing.frameUntil = Math.max(now, standing.frameUntil) + frameHours * HOUR;

  // a cannon that the player has outgrown turns into something else; where there is none, that is nothing
  const [multiple, instead] = cannon ?? [0, []];
  const isNewCannon = multiple > player.saved.unlockedCannon;
  const extra = isNewCannon ? [] : instead;
  if (isNewCannon) player.saved.unlockedCannon = multiple;

  const paid = pay(player, amount, id);
  const treasure = { ...player.trade(changes([...gives, ...extra])), type: TreasureChangeType.Type_Recharge };
  const session = world.sessionOf(player);
  const table = session?.place?.table;
  // outside the hall, clients take the new balances only from this
  session?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, treasure);
  if (isNewCannon && table && table.roomType !== ENERGY_ROOM) {
    table.tell(ClientCmd.CHARGE_CANNON_DIRECTUP, { userid: player.id, cannon: multiple, directUp: true });
  }
  session?.push(ClientCmd.HALL_MALL_PAY_SUCCESS, {
    jfdId: id,
    ...paid,
    showItem: {
      score: gives.find(([item]) => item === ITEM.gold)?.[1] ?? 0,
      toolItem: itemList(gives.filter(([item]) => item !== ITEM.gold)),
    },
    treasure,
    unlockedCannon: multiple,
    cannonTransItems: itemList(extra),
  });
}
