// What the other players see above the seat of a player who plays the chief's game.

import { headOf } from '../../../../../../../ui/table';
import { othersPlay } from '../../../../tribalPieces';

export default othersPlay('red', () => headOf('chief', 104));
