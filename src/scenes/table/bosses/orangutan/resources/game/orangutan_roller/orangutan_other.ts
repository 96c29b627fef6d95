// What the other players see above the seat of a player who plays the orangutan's game.

import { headOf } from '../../../../../../../ui/table';
import { othersPlay } from '../../../../tribalPieces';

export default othersPlay('green', () => headOf('orangutan', 104));
