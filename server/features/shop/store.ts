// The stand-in store: it asks for no money, and gives what the goods promise. It also tells what the mall has on its shelves.
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../../core/feature';
import { isFirstDay } from '../../core/notices';
import type { Player } from '../../core/player';
import { wordsIn } from '../../core/refusal';
import { FIRST_CHARGE, hadFirstCharge, isKnownOrder, timesSold } from '../../core/sold';
import type { World } from '../../core/world';
import { goods, MALL, type MallGoods, mallOffer, type Purchase } from '../../tables/shop';
import { vipLevelOf } from '../../tables/vip';
import { mayPay } from '../account/profile';
import { sell, welcomeBack, yuanOnTheWay } from './orders';

const { RP_RECHARGE_1BY2 } = RedPointID;

/** Milliseconds until a purchase arrives, by how it is paid. */
const DELAYS = new Map([
  ['slow', 9000],
  ['late', 12_000],
]);

const withinLimit = (player: Player, yuan: number) => mayPay(player, yuan + yuanOnTheWay(player));

/** Every feature that has an offer may say that it is over. */
const isOffered = (player: Player, { id }: Purchase, world: World) =>
  world.features.every(({ offers }) => offers?.[id]?.(player, world) ?? true);

const isFirstCharge = (player: Player) => !hadFirstCharge(player);
const firstOffer = (player: Player) => player.keep('firstOffer', () => ({ isSeen: false }));

/** Goods as they are sold to this player now. */
function onShelf(player: Player, row: MallGoods) {
  const sold = timesSold(player, row.id);
  const { item, count, bonus, isFirst } = mallOffer(row, sold, vipLevelOf(player));
  return {
    id: row.id,
    tag: row.tag,
    amount: row.amount,
    get: [{ id: item, count }],
    present: bonus ? [{ id: item, count: bonus }] : [],
    first: isFirst ? 1 : 0,
    time: row.frameHours,
    position: row.position,
    show: true,
    isBuy: sold ? 1 : 0,
  };
}

export default feature({
  commands: {
    [ClientCmd.HALL_MALL]: ({ player }) => ({ item: MALL.map((row) => onShelf(player, row)) }),
  },
  notices: {
    marks: {
      [RP_RECHARGE_1BY2]: (player, world) =>
        isFirstCharge(player) && !isFirstDay(player, world) && !firstOffer(player).isSeen,
    },
    seen: { [RP_RECHARGE_1BY2]: (player) => void (firstOffer(player).isSeen = true) },
  },
  offers: Object.fromEntries(FIRST_CHARGE.map((id) => [id, isFirstCharge])),
  welcome: ({ player }, world) => welcomeBack(player, world),
  pages: {
    /** Answers with the reason why he can't buy it, or with no words when he has bought it. */
    standInStore: (query, world, player, language) => {
      const purchase = goods(query.get('product') ?? '');
      if (!player || !purchase) return undefined;
      const order = /^[0-9a-f]{16}$/.exec(query.get('order') ?? '')?.[0];
      const payment = query.get('payment') ?? '';
      const comesLater = payment === 'late' || !world.sessionOf(player);
      const sold = { message: comesLater ? wordsIn(language, 'store_late') : '' };
      if (!order || !isKnownOrder(player, order)) {
        if (!isOffered(player, purchase, world)) return { message: wordsIn(language, 'store_over') };
        if (!withinLimit(player, purchase.amount)) return { message: wordsIn(language, 'charge_dayLimit') };
        sell(player, purchase, world, order, DELAYS.get(payment));
      }
      world.accounts.save(); // or a server that is killed now would have forgotten it
      return sold;
    },

    /** Whether a player may pay that much today, and for that: a phone's store charges before this server hears of it. */
    canpay: (query, world, player, language) => {
      if (!player) return undefined;
      const purchase = goods(query.get('product') ?? '');
      const refuse = (words: string) => ({ code: 0, msg: wordsIn(language, words) });
      if (purchase && !isOffered(player, purchase, world)) return refuse('store_over');
      return withinLimit(player, Number(query.get('paymoney'))) ? { code: 1 } : refuse('charge_dayLimit');
    },
  },
});
