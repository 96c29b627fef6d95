// The noble wheel: so many spins a day as the VIP level allows, each for gold.

import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { itemList } from '../../tables/amounts';
import { draw } from '../../tables/draw';
import { vipLevelOf, vipRow } from '../../tables/vip';
import { SPIN_COST, WHEEL } from './vipWheelPrizes';

const spinsToday = (player: Player) => player.today('vipWheel', () => ({ used: 0 }));

/** Who rises a level gets its spins the same day. */
const spinsLeft = (player: Player) => Math.max(0, (vipRow(vipLevelOf(player))?.lottery ?? 0) - spinsToday(player).used);

export default feature({
  commands: {
    [ClientCmd.VIP_LUCKY_WHEEL_SHOW]: ({ player }) => ({
      awards: WHEEL.map(({ item, count }) => ({ id: item, count })),
      lotteryCount: spinsLeft(player),
      runOnceCost: itemList([[ITEM.gold, -SPIN_COST]])[0],
    }),

    [ClientCmd.VIP_LUCKY_WHEEL_RECV]: ({ player, world }) => {
      if (!vipLevelOf(player)) throw new Refusal('vipWheel_needVip');
      if (!spinsLeft(player)) throw new Refusal('vipturntable_notime');
      player.trade({ [ITEM.gold]: -SPIN_COST });
      spinsToday(player).used++;
      const won = draw(WHEEL, world.random());
      const tr = player.give([[won.item, won.count]]);
      return { awardsID: WHEEL.indexOf(won) + 1, remainCount: spinsLeft(player), tr };
    },
  },
});
