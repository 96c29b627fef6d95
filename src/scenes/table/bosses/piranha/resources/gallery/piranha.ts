// What the big piranha lets fall lies about in the sea, and is collected.
import { ConstantVals } from '../../../../../../core/base/ConstantVals';
import { bus } from '../../../../../../engine/events';
import { exhibit } from '../../../exhibit';
import { showPiranhaBulletDrop } from '../../piranhaShows';

const [WARHEADS, DIAMONDS] = [
  { itmeId: 100005, count: 3 },
  { itmeId: 100002, count: 6 },
];

export default exhibit(async ({ hub, fish }) => {
  showPiranhaBulletDrop(hub, [[WARHEADS], [DIAMONDS]] as never, fish.chairId);
  await hub.pause(2);
  bus.emit(ConstantVals.COLLECT_BULLET_BATTERY);
});
