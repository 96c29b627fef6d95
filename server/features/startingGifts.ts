// The chest that waits for a new player in the hall, once.
import { FIRST_GIFT_LEVEL, ITEM, levelGift } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { feature } from '../core/feature';
import type { Player } from '../core/player';
import { Refusal } from '../core/refusal';
import type { World } from '../core/world';
import { type Items, itemList } from '../tables/amounts';
import { levelGifts, levelOf } from '../tables/levels';

/** Its window has four places. */
export const SAILING_GIFT: Items = [
  [ITEM.gold, 2000],
  [ITEM.diamond, 10],
  [ITEM.lamp, 2],
  [levelGift(FIRST_GIFT_LEVEL), 1],
];

const giftOf = (player: Player) => player.keep('startingGift', () => ({ isTaken: false }));

/** Only real newcomers get the chest, not players who start with options for trying something out. */
const startsAnew = ({ options: { balances, cannon, vip, level, away, toured } }: World) =>
  !toured && !Object.keys(balances).length && [cannon, vip, level, away].every((one) => one === undefined);

export default feature({
  commands: {
    [ClientCmd.SAILING_PACKAGE]: ({ player }) => {
      const gift = giftOf(player);
      if (gift.isTaken) throw new Refusal('activity_claimed');
      gift.isTaken = true;
      // whoever has played before he took it has had what the pack of that level holds
      const open = levelGifts(levelOf(player.saved.exp).curLevel);
      const rewards = SAILING_GIFT.filter(([id]) => !open.includes(id));
      return { rewards: itemList(rewards), tr: player.give(rewards) };
    },
  },
  notices: {
    greetings: { [StateIdEnum.State_NewPlayer]: (player, world) => startsAnew(world) && !giftOf(player).isTaken },
  },
});
