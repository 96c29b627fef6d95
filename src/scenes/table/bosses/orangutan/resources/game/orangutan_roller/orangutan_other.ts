// What the table sees over the seat of a player who picks the orangutan's coins.

import { character } from '../../../../../../../ui/table';
import { othersPlay } from '../../../../tribalPieces';

export default othersPlay('gold', () => character('orangutan', 136));
