// What the other players see above the seat of a player who plays for the thief's prize.
import { tryLuckPrefab } from '../../../../energyBanners';

export default tryLuckPrefab('thief', 'violet');
