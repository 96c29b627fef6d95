// The balance panel of a seat in the energy room.

import { prefab } from '#engine/prefab';
import { PlayerEgyptInfo } from '../../seats/PlayerEgyptInfo';
import { seatPanel } from '../../seats/panelArt';

export default prefab(PlayerEgyptInfo, () => seatPanel('common/propicon/icon_23'));
