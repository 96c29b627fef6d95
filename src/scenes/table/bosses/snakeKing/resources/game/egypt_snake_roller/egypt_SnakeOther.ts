// What the other players see above the seat of a player who plays for the snake king's prize.
import { tryLuckPrefab } from '../../../../energyBanners';

export default tryLuckPrefab('snakeKingClose', 'gold');
