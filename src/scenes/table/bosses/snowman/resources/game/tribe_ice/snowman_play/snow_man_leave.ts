// Says that the snowman has escaped.
import { leavingPrefab } from '../../../../../icePieces';

export default leavingPrefab(807, 'snowman');
