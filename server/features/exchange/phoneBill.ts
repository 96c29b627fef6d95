// Phone credit for fish tickets, or for the card that stands for it, and the list of what has been exchanged so far.
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { CREDIT_TICKETS, isElevenDigits, PHONE_CREDIT } from '#features/exchange/giftShop/giftRows';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';

const REMEMBERED = 50;
/** `status`: nobody tops up phones here, so it stays in progress. */
const IN_PROGRESS = 0;

interface Bill {
  readonly at: number;
  readonly item: number;
  readonly count: number;
  /** Part of the number, by which the player recognises it. */
  readonly phone: string;
}

const billsOf = (player: Player) => player.keep('phoneBills', () => ({ bills: [] as Bill[] })).bills;

export default feature({
  commands: {
    [ClientCmd.EXCHANGE_MALL]: ({ player, world, body: { itemId, phone } }) => {
      if (itemId !== PHONE_CREDIT) throw new Refusal('common_serverError');
      if (!isElevenDigits(phone)) throw new Refusal('phone_number_length_error');
      const [item, count] = player.count(ITEM.creditCard) ? [ITEM.creditCard, 1] : [ITEM.ticket, CREDIT_TICKETS];
      player.give([[item, -count]]);
      const bills = billsOf(player);
      bills.unshift({ at: world.now(), item, count, phone: phone.slice(-4) });
      bills.splice(REMEMBERED);
      return undefined;
    },

    [ClientCmd.EXCHANGE_MALL_RECORD]: ({ player }) => ({
      records: billsOf(player).map(({ at, item, count, phone }) => ({
        createTime: at,
        consumableItem: { id: item, count },
        getItem: { id: ITEM.creditCard, count: 1 },
        status: IN_PROGRESS,
        phone,
      })),
    }),
  },
});
