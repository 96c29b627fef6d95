// Points for warheads and phone credit: so many a day, by VIP level.

import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { type Language, Refusal, wordsIn } from '../../core/refusal';
import { vipLevelOf } from '../../tables/vip';
import { POINTS_SHOP, type PointsGoods, pointsGoods } from './pointsRows';

/**
 * Lists the goods that points buy and sells them within a daily allowance. Both commands read the
 * same record of today's purchases, kept by `goodsId`, and build their answer with `shown`, so the
 * list and the reply to a purchase agree.
 */
const boughtToday = (player: Player) => player.today<Record<string, number>>('pointsShop', () => ({}));

/**
 * A level without an entry in `daily` gets 0, which the purchase treats as not open to that
 * player.
 */
const allowedTo = (player: Player, { daily }: PointsGoods) => daily[vipLevelOf(player)] ?? 0;

/**
 * `goods` must be the very object from `POINTS_SHOP`, as `indexOf` compares by identity. `buyVip`
 * is the first level with an allowance: [0, 1, 1, …] gives 1, and `buyLimit` then starts with
 * "0-0,1-1,2-1".
 */
function shown(player: Player, goods: PointsGoods, language: Language) {
  const { goodsId, item, price, daily, isGolden, isHot, isInHallOnly } = goods;
  return {
    goodsId,
    order: POINTS_SHOP.indexOf(goods) + 1,
    itemId: item,
    itemName: wordsIn(language, `item_${item}`),
    number: 1,
    quality: isGolden,
    price,
    buyVip: daily.findIndex((count) => count > 0),
    dailyTimes: allowedTo(player, goods),
    boughtTimes: boughtToday(player)[goodsId] ?? 0,
    buyLimit: daily.map((count, level) => `${level}-${count}`).join(','),
    target: isHot,
    show: isInHallOnly ? -1 : 0,
  };
}

export default feature({
  commands: {
    [ClientCmd.INTEGRAL_MALL_INFO]: ({ player, language }) => ({
      goods: POINTS_SHOP.map((goods) => shown(player, goods, language)),
    }),

    [ClientCmd.INTEGRAL_MALL_BUYGOODS]: ({ player, language, body: { goodsId, num } }) => {
      const goods = pointsGoods(goodsId);
      if (!goods || num < 1) throw new Refusal('common_serverError');
      const { item, price, daily } = goods;
      const allowed = allowedTo(player, goods);
      if (!allowed) throw new Refusal('pointShop_vipOpen', [daily.findIndex((count) => count > 0)]);
      const bought = boughtToday(player);
      const before = bought[goodsId] ?? 0;
      // Counts the whole request against the day: with 3 allowed and 2 already bought, asking for
      // 2 more makes 4 and is refused entirely, not cut down to 1.
      if (before + num > allowed) throw new Refusal('IntegralShop_errBuy');
      if (player.count(ITEM.points) < price * num) throw new Refusal('IntegralShopIntegral_Insufficient');
      const tr = player.trade({ [ITEM.points]: -price * num, [item]: num });
      // Recorded after the trade, so a trade that throws uses up no allowance, and before `shown`,
      // so the answer already has the new count.
      bought[goodsId] = before + num;
      return { success: true, goods: shown(player, goods, language), tr };
    },
  },
});
