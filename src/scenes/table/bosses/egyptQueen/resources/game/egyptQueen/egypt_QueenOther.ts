// What the other players see above the seat of a player who plays for the desert queen's prize.
import { tryLuckPrefab } from '../../../../energyBanners';

export default tryLuckPrefab('egyptQueen', 'red');
