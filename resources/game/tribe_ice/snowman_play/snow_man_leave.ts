// The snowman has got away.
import { leavingPrefab } from '../../../../src/table/bosses/icePieces';

export default leavingPrefab(807, 'snowMan');
