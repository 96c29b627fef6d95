// The gold of the thunder bear is counted: it laughs above the sum as if it had won it itself.
import { Node } from '../../../../../../engine/node';
import { prefab } from '../../../../../../engine/prefab';
import { glow, moving, pulse, wobble } from '../../../../../../ui';
import { character, lightning } from '../../../../../../ui/table';
import { greatSum } from '../../../../../effects/winnings';
import { ThunderBearGreat } from '../../../ThunderBearGreat';

/** Seconds, with some to look at the whole sum. */
const LASTS = 8.6;

function bear() {
  const bolts = [-1, 1].map((side) => lightning([side * 120, 70], [side * 440, 210], '160,215,255'));
  const head = moving(moving(new Node().add(character('thunderBear', 300)), pulse(1.05, 0.8)), wobble(5, 1.6));
  return new Node().add(glow(230, '150,215,255', 0.9), ...bolts, head).at(0, 90);
}

export default prefab(ThunderBearGreat, () => ({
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
