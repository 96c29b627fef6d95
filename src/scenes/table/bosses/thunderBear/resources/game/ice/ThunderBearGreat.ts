// The sum of gold that the thunder bear pays, with the laughing bear above it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { moving, pulse, wobble } from '#ui';
import { character, lightning } from '#ui/table';
import { feast } from '../../../feast';
import { ThunderBearGreat } from '../../../ThunderBearGreat';

/** Seconds for which the sum is shown, including some for reading all of it. */
const LASTS = 8.6;

function bear() {
  const bolts = [-1, 1].map((side) => lightning([side * 120, 70], [side * 440, 210], '160,215,255'));
  const head = moving(moving(new Node().add(character('thunderBear', 300)), pulse(1.05, 0.8)), wobble(5, 1.6));
  return [...bolts, head];
}

export default prefab(ThunderBearGreat, () => feast(LASTS, bear));
