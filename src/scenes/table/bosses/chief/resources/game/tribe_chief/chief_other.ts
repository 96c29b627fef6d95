// What the table sees over the seat of a player who fires at the chief's gallery.

import { character } from '../../../../../../../ui/table';
import { othersPlay } from '../../../../tribalPieces';

export default othersPlay('red', () => character('chief', 108));
