// What the table sees over the seat of a player who picks the orangutan's coins.
import { othersPlay } from '../../../src/table/bosses/tribalPieces';
import { character } from '../../../src/ui/table';

export default othersPlay('gold', () => character('jungleKing', 136));
