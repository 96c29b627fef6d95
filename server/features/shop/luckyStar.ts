// The lucky star shines on newcomers: a pack that can be bought once, in the first days.
import { PACK } from '#core/items/ids';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { timesSold } from '../../core/sold';
import type { World } from '../../core/world';

/** Seconds from the account's first moment. */
const SHINES = 3 * 24 * 3600;
/** So many seconds before its end, the star calls. */
const LAST_DAY = 24 * 3600;

function secondsLeft(player: Player, world: World) {
  if (timesSold(player, PACK.luckyStar)) return 0;
  return Math.max(0, SHINES - Math.floor((world.now() - player.saved.created) / 1000));
}

export default feature({
  offers: { [PACK.luckyStar]: (player, world) => secondsLeft(player, world) > 0 },
  notices: {
    marks: {
      [RedPointID.RP_SevenDaysPackage]: (player, world) => {
        const left = secondsLeft(player, world);
        return left > 0 && left < LAST_DAY;
      },
    },
    flags: {
      RD_IsLuckyStarPack: (player, world) => {
        const left = secondsLeft(player, world);
        return left > 0 && String(left);
      },
    },
  },
});
