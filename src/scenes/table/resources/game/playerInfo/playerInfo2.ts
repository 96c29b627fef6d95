// The card of somebody else, with what can be thrown at him.
import { prefab } from '../../../../../engine/prefab';
import { PlayerInfo2 } from '../../../seats/PlayerInfo2';
import { magicCard } from './card';

export default prefab(PlayerInfo2, magicCard);
