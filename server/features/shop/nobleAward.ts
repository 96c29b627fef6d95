// What nobles get every day: the award of the monthly card, and the crystals and gold of their VIP level, all in one.

import { DAY, dayBegins } from '#core/base/days';
import { ITEM, PACK } from '#core/items/ids';
import type { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { type Ask, feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { wealthOf } from '../../core/savings';
import { nobleDays, standingOf } from '../../core/standing';
import { changes, type Items } from '../../tables/amounts';
import { NOBLE_CARD } from '../../tables/items';
import { dailyVipGift, vipLevelOf } from '../../tables/vip';

/** The days for which the monthly card lasts. The day of the purchase is the first of them. */
const CARD_DAYS = 30;

const taken = (player: Player) => player.today('nobleAward', () => ({ card: false, vip: false }));

/** What of it still waits today. */
function due(player: Player, now: number) {
  const { card, vip } = taken(player);
  const ofCard: Items = !card && nobleDays(player, now) > 0 ? NOBLE_CARD.daily : [];
  const ofLevel: Items = vip ? [] : dailyVipGift(vipLevelOf(player), wealthOf(player));
  return { ofCard, ofLevel, all: [...ofCard, ...ofLevel] };
}

/** The game asks for it by itself, with the card's own "use". */
export function takeNobleAward({ player, world }: Ask<typeof ClientCmd.SPECIAL_ITEM_HANDLE>) {
  const { ofCard, ofLevel, all } = due(player, world.now());
  // who has had it all today need not be told
  if (!all.length) return { result: false, itemid: ITEM.nobleCard };
  const record = taken(player);
  if (ofCard.length) record.card = true;
  if (ofLevel.length) record.vip = true;
  const item = Object.entries(changes(all)).map(([id, count]) => ({ toolsId: Number(id), count }));
  return { result: true, itemid: ITEM.nobleCard, item, tr: player.give(all) };
}

export default feature({
  on: {
    paid: (player, { product }, world) => {
      if (product !== PACK.monthlyCard) return;
      const now = world.now();
      const left = nobleDays(player, now);
      const days = left ? left + CARD_DAYS : CARD_DAYS - 1; // as the game has just told him: without today
      standingOf(player).nobleUntil = dayBegins(now) + (days + 1) * DAY;
    },
  },
  notices: {
    greetings: { [StateIdEnum.State_MonthCardAward]: (player, world) => due(player, world.now()).all.length > 0 },
  },
});
