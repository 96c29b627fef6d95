// The big piranha as it swims, with its speech bubble.

import { prefab } from '#engine/prefab';
import { Standing, said } from '#scenes/table/effects/places';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { DOWN, speech } from '#scenes/table/resources/game/table/speech';
import { BossPiranha } from '../../../../BossPiranha';
import { piranha } from '../../../../species';

/** Width of a line of what it says. */
const WORDS = 270;

export default prefab(BossPiranha, () => {
  const node = asFish('fish3_r4', piranha.type, fishArt(piranha.type)!, true);
  const { node: popupNode, label: popupLabel } = speech(DOWN, { wrap: WORDS });
  popupNode.addComponent(new Standing(said));
  node.add(popupNode.place({ active: false, z: 40 }));
  return { node, popupNode, popupLabel };
});
