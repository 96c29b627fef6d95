// What the table sees over the seat of a player who fires at the chief's gallery.
import { othersPlay } from '../../../src/table/bosses/tribalPieces';
import { character } from '../../../src/ui/table';

export default othersPlay('red', () => character('chief', 108));
