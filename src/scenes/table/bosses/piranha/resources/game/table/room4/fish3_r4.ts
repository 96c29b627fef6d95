// The big piranha as it swims, with its speech bubble.

import { prefab } from '#engine/prefab';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group, pill, text } from '#ui';
import { BossPiranha } from '../../../../BossPiranha';
import { piranha } from '../../../../species';

/** Size of the speech bubble. */
const BUBBLE = [330, 84] as const;

export default prefab(BossPiranha, () => {
  const node = asFish('fish3_r4', piranha.type, fishArt(piranha.type)!, true);
  const popupLabel = text('', 19, { colour: '#24304a', wrap: 300 });
  const popupNode = group(
    BUBBLE,
    pill(BUBBLE, { fill: 'rgba(255,255,255,.94)', line: '#7ad0a0', radius: 24 }),
    popupLabel,
  );
  node.add(popupNode.at(0, 170, { active: false, z: 40 }));
  return { node, popupNode, popupLabel };
});
