// The desert queen's prize wheel, with the queen above it. The number at the bottom of the wheel counts.

import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { floating, group, moving, pill, rays, spin, text } from '../../../../../../../ui';
import { character, wheel as wheelOf } from '../../../../../../../ui/table';
import { fountain } from '../../../../../effects/winnings';
import { curtain } from '../../../../curtain';
import { wheelHeart } from '../../../../wheelHeart';
import { EgyptTurntable, SLOTS } from '../../../EgyptTurntable';

const RADIUS = 224;
const LEFT = [170, 46] as const;

export default prefab(EgyptTurntable, () => {
  const wheel = wheelOf(RADIUS, [Array.from({ length: SLOTS }, () => 0)]);
  wheel.pointer.at(0, -RADIUS - 2, { angle: 180 });
  const { node: heart, label: sumLabel } = wheelHeart(0);
  wheel.hub.put(heart);
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.75), spin(26));
  const queen = moving(character('egyptQueen', 192), floating(4, 2.2)).at(0, 262);
  const gold = fountain();
  const body = new Node().add(light, gold, queen, wheel).at(0, -58);

  const leftNum = text('', 22, { style: 'white', maxWidth: 150 });
  const left = group(LEFT, pill(LEFT, { fill: 'rgba(60,10,70,.92)', line: '#ffd764' }), leftNum);
  const extraLabel = text('', 96, { style: 'bigWin', maxWidth: 760 }).place({ active: false });
  const node = new Node().add(curtain(), body, left.at(330, -230), extraLabel.at(0, 78));
  return { node, body, wheel, gold, sumLabel, leftNum, extraLabel };
});
