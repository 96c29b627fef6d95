// The big piranha as it swims, with its speech bubble.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { SOLID, Standing } from '#scenes/table/effects/places';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { DOWN, speech } from '#scenes/table/resources/game/table/speech';
import { BossPiranha } from '../../../../BossPiranha';
import { piranha } from '../../../../species';

/** Width of a line of what it says. */
const WORDS = 270;
/** His face while he speaks: nothing covers it then. How far its middle is below the tip of the bubble, and its size. */
const FACE = { below: 94, size: [190, 150] } as const;

export default prefab(BossPiranha, () => {
  const node = asFish('fish3_r4', piranha.type, fishArt(piranha.type)!, true);
  const { node: popupNode, label: popupLabel } = speech(DOWN, { wrap: WORDS });
  popupNode.addComponent(new Standing());
  const face = new Node().place({ name: SOLID });
  face.setSize(...FACE.size);
  popupNode.add(face.at(0, -FACE.below));
  node.add(popupNode.place({ active: false, z: 40 }));
  return { node, popupNode, popupLabel };
});
