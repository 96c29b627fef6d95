// Says that the snowman has escaped.
import { leavingPrefab } from '#scenes/table/bosses/icePieces';

export default leavingPrefab(807, 'snowman');
