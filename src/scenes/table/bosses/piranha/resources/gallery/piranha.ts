// Shows the sum of the big piranha in the gallery, with what it drops.
import { ITEM } from '#core/items/ids';
import { exhibit } from '#scenes/table/bosses/exhibit';
import { greatWinAlone, sumWith } from '#scenes/table/bosses/GreatWin';
import { sendHome } from '#scenes/table/bosses/winWithWarheads';
import { piranha } from '../../species';

const warheads = [{ id: ITEM.goldWarhead, count: 3 }];

export default exhibit(async ({ hub, fish }) => {
  await greatWinAlone(hub, sumWith(piranha.type), fish.fishScore, { warheads });
  sendHome(hub, warheads, fish.chairId);
});
