// The card of another player, with things to throw at him.
import { prefab } from '#engine/prefab';
import { PlayerCard } from '#scenes/table/seats/PlayerCard';
import { magicCard } from './card';

export default prefab(PlayerCard, magicCard);
