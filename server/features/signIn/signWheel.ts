// The wheel of the day: one free spin, worth twice as much to nobles.
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { itemList } from '../../tables/amounts';
import { draw, type Weighted } from '../../tables/draw';
import { vipLevelOf } from '../../tables/vip';

export const SIGN_WHEEL: readonly (Weighted & { readonly award: readonly [item: number, count: number] })[] = [
  { award: [ITEM.gold, 2000], weight: 25 },
  { award: [ITEM.lock, 2], weight: 15 },
  { award: [ITEM.gold, 5000], weight: 20 },
  { award: [ITEM.diamond, 5], weight: 12 },
  { award: [ITEM.gold, 10_000], weight: 10 },
  { award: [ITEM.freeze, 2], weight: 10 },
  { award: [ITEM.diamond, 20], weight: 3 },
  { award: [ITEM.lamp, 1], weight: 3 },
  { award: [ITEM.gold, 50_000], weight: 1.5 },
  { award: [ITEM.ticket, 10], weight: 0.5 },
];

const todayOf = (player: Player) => player.today('signWheel', () => ({ hasSpun: false }));

export default feature({
  commands: {
    [ClientCmd.USER_EVERY_SIGN]: () => ({ awards: itemList(SIGN_WHEEL.map(({ award }) => award)) }),

    [ClientCmd.USER_EVERY_SIGN_RECV]: ({ player, world }) => {
      const today = todayOf(player);
      if (today.hasSpun) throw new Refusal('sign_wheelSpun');
      today.hasSpun = true;
      const won = draw(SIGN_WHEEL, world.random());
      const [item, count] = won.award;
      const tr = player.give([[item, vipLevelOf(player) ? count * 2 : count]]);
      return { awardsID: SIGN_WHEEL.indexOf(won) + 1, tr };
    },
  },
});
