// A gift for those who follow the makers of the game. No messenger tells this server who does: it believes whoever was sent
// there and comes back.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { feature } from '../feature';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import { FOLLOW_GIFT } from '../tables/gifts';
import { itemList } from '../tables/ids';

const followOf = (player: Player) => player.keep('followGift', () => ({ wasSent: false, isTaken: false }));

export default feature({
  commands: {
    [ClientCmd.WECHAT_BINDSTATUS]: ({ player }) => {
      const follow = followOf(player);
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
});
