// The thunder bear's points as a single sum, with stars.
import { prefab } from '#engine/prefab';
import { icon, moving, pulse } from '#ui';
import { character } from '#ui/table';
import { feast } from '../../../feast';
import { ThunderBearWin } from '../../../ThunderBearWin';

/** Seconds for which the sum is shown, including some for reading all of it. */
const LASTS = 7;

function bear() {
  const stars = [-1, 1].map((side) => moving(icon('starClose', 120), pulse(1.15, 0.7)).at(side * 200, -10));
  return [...stars, character('thunderBear', 270)];
}

export default prefab(ThunderBearWin, () => feast(LASTS, bear));
