// The stand-in store: it asks for no money, and gives what the goods promise.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { TreasureChangeType } from '../../src/proto/enums';
import { feature } from '../feature';
import { GOLD, type Player } from '../player';
import { dayOf } from '../records';
import { wordsIn } from '../refusal';
import { changes, type Items, itemList } from '../tables/ids';
import { dailyPack, goods, type Purchase } from '../tables/shop';
import type { World } from '../world';
import { mayPay, pay, standingOf } from './profile';

const HOUR = 3600_000;
const DAY = 24 * HOUR;

/** The monthly card, by the days that it lasts. */
const NOBLE_CARD = { id: 'LB_02', days: 30 };

/** Days of a row on which the player bought a daily pack. */
interface Row {
  day: number;
  count: number;
}

/** Which day of its row a daily pack is bought on, from 0; a missed day begins a new row. */
function dayOfRow(player: Player, id: string, now: number) {
  const today = dayOf(now);
  const rows = player.keep<Record<string, Row>>('dailyPacks', () => ({}));
  const row = rows[id];
  const count = row && row.day === today - 1 ? row.count + 1 : row?.day === today ? row.count : 0;
  rows[id] = { day: today, count };
  return count;
}

/** Gives what has been bought, and tells the player. */
export function deliver(player: Player, purchase: Purchase, world: World) {
  const { id, amount, cannon, frameHours = 0 } = purchase;
  const now = world.now();
  const standing = standingOf(player);
  if (id === NOBLE_CARD.id) standing.nobleUntil = Math.max(now, standing.nobleUntil) + NOBLE_CARD.days * DAY;
  if (frameHours) standing.frameUntil = Math.max(now, standing.frameUntil) + frameHours * HOUR;

  const gives: Items = dailyPack(id, dayOfRow(player, id, now)) ?? purchase.gives;
  // a cannon that the player has outgrown turns into something else
  const [multiple, instead] = cannon ?? [0, []];
  const outgrown = player.saved.unlockedCannon >= multiple;
  const extra = outgrown ? instead : [];
  if (!outgrown) player.saved.unlockedCannon = multiple;

  const paid = pay(player, amount, id);
  const treasure = { ...player.trade(changes([...gives, ...extra])), type: TreasureChangeType.Type_Recharge };
  const session = world.sessionOf(player);
  if (session?.seat) session.push(ClientCmd.TREASURE_UPDATE_NOTIFY, treasure); // a table takes balances from nothing else
  session?.push(ClientCmd.HALL_MALL_PAY_SUCCESS, {
    jfdId: id,
    ...paid,
    showItem: {
      score: gives.find(([item]) => item === GOLD)?.[1] ?? 0,
      toolItem: itemList(gives.filter(([item]) => item !== GOLD)),
    },
    treasure,
    unlockedCannon: outgrown ? 0 : multiple,
    cannonTransItems: itemList(extra),
  });
}

export default feature({
  pages: {
    standInStore: (query, world, player, language) => {
      const purchase = goods(query.get('product') ?? '');
      if (!player || !purchase) return undefined;
      if (!mayPay(player, purchase.amount)) return { message: wordsIn(language, 'charge_dayLimit') };
      deliver(player, purchase, world);
      return { message: '' };
    },

    /** Whether a player may pay that much today. */
    canpay: (query, _world, player, language) => {
      if (!player) return undefined;
      return mayPay(player, Number(query.get('paymoney')))
        ? { code: 1 }
        : { code: 0, msg: wordsIn(language, 'charge_dayLimit') };
    },
  },
});
