// Shows the thunder bear's bar in the gallery, and its points as a single sum.

import { exhibit, lateBar } from '#scenes/table/bosses/exhibit';
import { countPoints } from '../../bearPrize';
import { species } from '../../species';

export default exhibit(async (prize) => {
  await lateBar(prize, species.type);
  await countPoints(prize);
});
