// The sum of the pirate ship.
import { beatenSum } from '../../../beatenSum';
import { pirateShip } from '../../../species';

export default beatenSum(pirateShip.type);
