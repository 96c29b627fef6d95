// The snowman has got away.
import { leavingPrefab } from '../../../../bosses/icePieces';

export default leavingPrefab(807, 'snowMan');
