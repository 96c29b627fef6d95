import { prefab } from '../../src/engine/prefab';
import { PlayerEgyptInfo } from '../../src/game/jdc/battery/PlayerEgyptInfo';
import { seatPanel } from '../../src/game/jdc/battery/panelArt';

export default prefab(PlayerEgyptInfo, () => seatPanel('common/propicon/icon_23'));
