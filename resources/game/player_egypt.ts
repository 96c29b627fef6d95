/*
 * Builds the same seatPanel as the ordinary seat, but with another icon, and binds it to
 * PlayerEgyptInfo.
 */
import { prefab } from '../../src/engine/prefab';
import { PlayerEgyptInfo } from '../../src/table/seats/PlayerEgyptInfo';
import { seatPanel } from '../../src/table/seats/panelArt';

export default prefab(PlayerEgyptInfo, () => seatPanel('common/propicon/icon_23'));
