// The thunder bear's points as one sum; and its bar that begins to count when the bear appears.

import { exhibit, lateBar } from '../../../exhibit';
import { countPoints } from '../../bearPrize';
import { species } from '../../species';

export default exhibit(async (prize) => {
  await lateBar(prize, species.type);
  await countPoints(prize);
});
