// Shows the items that the big piranha drops in the gallery.

import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { bus } from '#engine/events';
import { exhibit } from '#scenes/table/bosses/exhibit';
import { showPiranhaBulletDrop } from '../../piranhaShows';

const WARHEADS = { itmeId: ITEM.bronzeWarhead, count: 3 };
const DIAMONDS = { itmeId: ITEM.diamond, count: 6 };

export default exhibit(async ({ hub, fish }) => {
  showPiranhaBulletDrop(hub, [[WARHEADS], [DIAMONDS]] as never, fish.chairId);
  await hub.pause(2);
  bus.emit(ConstantVals.COLLECT_BULLET_BATTERY);
});
