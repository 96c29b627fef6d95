// What the other players see above the seat of a player who draws the snowman's gems.
import { luckPrefab } from '../../../../../icePieces';

export default luckPrefab('snowman', 'gem');
