// A gift for those who follow the makers of the game. No messenger tells this server who does: it believes whoever was sent
// there and comes back.
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../core/feature';
import type { Player } from '../core/player';
import { Refusal } from '../core/refusal';
import { type Items, itemList } from '../tables/amounts';

/**
 * Hands out one gift per player in two steps, remembered in the `followGift` record. Asking for
 * the status marks the player as sent, and only then can the gift be claimed, once.
 */
export const FOLLOW_GIFT: Items = [
  [ITEM.gold, 20_000],
  [ITEM.diamond, 20],
];

const followOf = (player: Player) => player.keep('followGift', () => ({ wasSent: false, isTaken: false }));

export default feature({
  commands: {
    [ClientCmd.WECHAT_BINDSTATUS]: ({ player }) => {
      const follow = followOf(player);
      // Read before `wasSent` is set, so the first request answers 0 and later ones 1. Swapping
      // the two lines would answer 1 at once.
      const status = follow.wasSent ? 1 : 0;
      follow.wasSent = true;
      return { status };
    },
    [ClientCmd.WECHAT_RECV]: ({ player }) => {
      const follow = followOf(player);
      if (!follow.wasSent) throw new Refusal('activity_ahead');
      if (follow.isTaken) throw new Refusal('activity_claimed');
      follow.isTaken = true;
      return { rewards: itemList(FOLLOW_GIFT), tr: player.give(FOLLOW_GIFT) };
    },
  },
  notices: {
    marks: {
      // Lit only between being sent and claiming, whereas the flag below is true from the start
      // until the gift is taken.
      [RedPointID.RP_WEIXIN_BIND_RECV]: (player) => {
        const { wasSent, isTaken } = followOf(player);
        return wasSent && !isTaken;
      },
    },
    flags: { RD_IsWeChatPublic: (player) => !followOf(player).isTaken },
  },
});
