// The balance panel of a seat in most rooms.

import { prefab } from '#engine/prefab';
import { PlayerInfo } from '../../seats/PlayerInfo';
import { seatPanel } from '../../seats/panelArt';

export default prefab(PlayerInfo, () => seatPanel('coin'));
