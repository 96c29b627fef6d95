// The sum of the sea god.
import { beatenSum } from '../../../beatenSum';
import { seaGod } from '../../../species';

export default beatenSum(seaGod.type);
