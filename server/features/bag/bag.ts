// The bag: what is in it, and what can be done with an item there. Prices and levels stand in the item table.

import { DEED, ITEM, KIND, TURN } from '#core/items/ids';
import { readPrice } from '#core/items/prices';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type Ask, feature } from '../../core/feature';
import { Refusal } from '../../core/refusal';
import { type Items, readItems } from '../../tables/amounts';
import { type ItemRow, itemRow } from '../../tables/items';
import { levelOf } from '../../tables/levels';
import { vipLevelOf } from '../../tables/vip';
import { belongings } from '../account/profile';
import { takeNobleAward } from '../shop/nobleAward';

/** The most that can be traded at once, so that sums stay exact. */
const MOST_AT_ONCE = 1_000_000;

interface Deal {
  /** Level and VIP level that it takes. */
  readonly level?: number;
  readonly vip: number;
  readonly pays: Items;
  readonly gets: Items;
}

/** Reads a price of the item table, for so many trades. Nothing where the item can't be traded that way. */
function traded(price: string, count: number) {
  const trade = readPrice(price);
  return trade && { other: [trade.other, trade.count * count] as const, own: trade.own * count };
}

const deals: Readonly<Record<number, (item: ItemRow, count: number) => Deal | undefined>> = {
  [DEED.buy]: ({ id, buy, bPrice, bVip }, count) => {
    const trade = buy ? traded(bPrice, count) : undefined;
    return trade && { vip: bVip, pays: [trade.other], gets: [[id, trade.own]] };
  },
  [DEED.sell]: ({ id, sell, sPrice, sVip }, count) => {
    const trade = sell ? traded(sPrice, count) : undefined;
    return trade && { vip: sVip, pays: [[id, trade.own]], gets: [trade.other] };
  },
  [DEED.decompose]: ({ id, decompose, getProp, dLevel, vip }, count) => {
    const trade = decompose ? traded(getProp, count) : undefined;
    return trade && { level: dLevel, vip, pays: [[id, trade.own]], gets: [trade.other] };
  },
  [DEED.compose]: ({ id, compose, needProp, cLevel, cVipLevel }, count) => {
    const trade = compose ? traded(needProp, count) : undefined;
    return trade && { level: cLevel, vip: cVipLevel, pays: [[id, trade.own]], gets: [trade.other] };
  },
  /** Opens what holds something. Packs of levels open by themselves, at their level. */
  [DEED.use]: ({ id, use, turn, type, content, uLevel, uVip }, count) => {
    const inside = readItems(content);
    if (!use || turn !== TURN.count || type === KIND.levelGift || !inside.length) return undefined;
    const gets = inside.map(([item, each]) => [item, each * count] as const);
    return { level: uLevel, vip: uVip, pays: [[id, count]], gets };
  },
};

function handle({ player, body: { itemId, type, count } }: Ask<typeof ClientCmd.SPECIAL_ITEM_HANDLE>) {
  const item = itemRow(itemId);
  if (!item || !Number.isInteger(count) || count < 1 || count > MOST_AT_ONCE) throw new Refusal('common_serverError');
  const deal = deals[type]?.(item, count);
  if (!deal) throw new Refusal('common_notOpen');
  const { level = 0, vip, pays, gets } = deal;
  if (levelOf(player.saved.exp).curLevel < level || vipLevelOf(player) < vip)
    throw new Refusal('bagItemLayer_cannotOpen');
  const tr = player.give([...pays.map(([id, each]) => [id, -each] as const), ...gets]);
  return { result: true, itemid: itemId, item: gets.map(([toolsId, each]) => ({ toolsId, count: each })), tr };
}

export default feature({
  commands: {
    [ClientCmd.BACKPACK_INFORMATION_DISPLAY]: ({ player }) => ({
      item: belongings(player),
      score: player.gold,
      countedAt: player.countedAt,
    }),

    [ClientCmd.SPECIAL_ITEM_HANDLE]: (ask) =>
      ask.body.itemId === ITEM.nobleCard && ask.body.type === DEED.use ? takeNobleAward(ask) : handle(ask),
  },
});
