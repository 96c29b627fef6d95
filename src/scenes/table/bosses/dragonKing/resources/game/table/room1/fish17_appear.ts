// The dragon king visits the fishing village.
import { entrance } from '../../../../entrance';

export default entrance('#ffffff #7fe8ff #2a84e8');
