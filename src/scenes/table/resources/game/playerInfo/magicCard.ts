// The card of somebody else, with what can be thrown at him.
import { prefab } from '../../../../../engine/prefab';
import { PlayerCard } from '../../../seats/PlayerCard';
import { magicCard } from './card';

export default prefab(PlayerCard, magicCard);
