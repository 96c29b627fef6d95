import { prefab } from '../../src/engine/prefab';
import { PlayerInfo } from '../../src/game/jdc/battery/PlayerInfo';
import { seatPanel } from '../../src/game/jdc/battery/panelArt';

export default prefab(PlayerInfo, () => seatPanel('coin'));
