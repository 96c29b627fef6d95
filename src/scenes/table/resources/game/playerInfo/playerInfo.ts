// The card of the own seat, and of everybody where nothing can be thrown.
import { prefab } from '../../../../../engine/prefab';
import { PlayerInfo2 } from '../../../seats/PlayerInfo2';
import { plainCard } from './card';

export default prefab(PlayerInfo2, plainCard);
