// The dragon king's entrance in his palace.
import { entrance } from '../../../../entrance';

export default entrance('#fff2a0 #ffb03a #e0302c');
