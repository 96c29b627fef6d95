// The wheel of the day: one free spin, worth twice as much to nobles.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { itemList } from '../../tables/amounts';
import { SIGN_WHEEL, spin } from '../../tables/gifts';
import { vipLevelOf } from '../../tables/vip';

const todayOf = (player: Player) => player.today('signWheel', () => ({ hasSpun: false }));

export default feature({
  commands: {
    [ClientCmd.USER_EVERY_SIGN]: () => ({ awards: itemList(SIGN_WHEEL.map(({ award }) => award)) }),

    [ClientCmd.USER_EVERY_SIGN_RECV]: ({ player, world }) => {
      const today = todayOf(player);
      if (today.hasSpun) throw new Refusal('sign_wheelSpun');
      today.hasSpun = true;
      const sector = spin(SIGN_WHEEL, world.random());
      const [item, count] = SIGN_WHEEL[sector]!.award;
      const tr = player.give([[item, vipLevelOf(player) ? count * 2 : count]]);
      return { awardsID: sector + 1, tr };
    },
  },
});
