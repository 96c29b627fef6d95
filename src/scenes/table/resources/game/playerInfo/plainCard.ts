// The card of the own seat, and of everybody where nothing can be thrown.
import { prefab } from '../../../../../engine/prefab';
import { PlayerCard } from '../../../seats/PlayerCard';
import { plainCard } from './card';

export default prefab(PlayerCard, plainCard);
