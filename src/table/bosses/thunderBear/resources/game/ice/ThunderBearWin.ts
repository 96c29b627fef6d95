// The points of the thunder bear are counted under a shower of stars.
import { Node } from '../../../../../../engine/node';
import { prefab } from '../../../../../../engine/prefab';
import { glow, icon, moving, pulse } from '../../../../../../ui';
import { character } from '../../../../../../ui/table';
import { greatSum } from '../../../../../effects/winnings';
import { ThunderBearWin } from '../../../ThunderBearWin';

/** Seconds, with some to look at the whole sum. */
const LASTS = 7;

function bear() {
  const stars = [-1, 1].map((side) => moving(icon('star', 120), pulse(1.15, 0.7)).at(side * 200, -10));
  return new Node().add(glow(230, '150,215,255', 0.9), ...stars, character('thunderBear', 270)).at(0, 90);
}

export default prefab(ThunderBearWin, () => ({
  node: moving(
    new Node(),
    {
      opacity: [
        [LASTS - 0.3, 1],
        [LASTS, 0],
      ],
    },
    { loop: false },
  ),
  feast: (sum, seconds) => greatSum(sum, { seconds, above: bear() }),
}));
