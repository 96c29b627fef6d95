// The player's own card, and the card of the others in rooms without throwing.
import { prefab } from '#engine/prefab';
import { PlayerCard } from '#scenes/table/seats/PlayerCard';
import { plainCard } from './card';

export default prefab(PlayerCard, plainCard);
