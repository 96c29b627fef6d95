// The dragon king's entrance in room 1.
import { entrance } from '../../../../entrance';

export default entrance('#ffffff #7fe8ff #2a84e8');
