/*
 * Builds the panel of a seat with seatPanel, with the coin as its picture, and binds it to
 * PlayerInfo.
 */
import { prefab } from '../../src/engine/prefab';
import { PlayerInfo } from '../../src/table/seats/PlayerInfo';
import { seatPanel } from '../../src/table/seats/panelArt';

export default prefab(PlayerInfo, () => seatPanel('coin'));
