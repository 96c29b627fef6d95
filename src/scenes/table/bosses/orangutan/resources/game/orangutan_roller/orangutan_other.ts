// What the other players see above the seat of a player who plays the orangutan's game.

import { character } from '../../../../../../../ui/table';
import { othersPlay } from '../../../../tribalPieces';

export default othersPlay('gold', () => character('orangutan', 136));
