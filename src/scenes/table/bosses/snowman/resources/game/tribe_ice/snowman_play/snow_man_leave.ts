// The snowman has got away.
import { leavingPrefab } from '../../../../../icePieces';

export default leavingPrefab(807, 'snowman');
