// The Egyptian queen's prize wheel, with the queen beside it. The number at the bottom of the wheel counts.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { curtain } from '#scenes/table/bosses/curtain';
import { wheelHeart } from '#scenes/table/bosses/wheelHeart';
import { fountain } from '#scenes/table/effects/winnings';
import { floating, group, moving, pill, rays, spin, text } from '#ui';
import { character, wheel as wheelOf } from '#ui/table';
import { EgyptTurntable, SLOTS } from '../../../EgyptTurntable';

/** Of the wheel. */
const RADIUS = 224;
/** Width and height of the plate that says how many spins are left. */
const SPINS_LEFT = [110, 62] as const;
/** At this size, the wheel fills the screen from top to bottom. */
const FULL_SIZE = 1.15;

export default prefab(EgyptTurntable, () => {
  const wheel = wheelOf(RADIUS, [Array.from({ length: SLOTS }, () => 0)]);
  wheel.pointer.at(0, -RADIUS - 2, { angle: 180 });
  const { node: heart, label: sumLabel } = wheelHeart(0);
  wheel.hub.put(heart);
  const light = moving(rays(700, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.75), spin(26));
  const queen = moving(character('egyptQueen', 300), floating(12, 2.2)).at(-366, -10);
  const gold = fountain();
  const body = new Node().add(light, queen, gold, wheel).at(0, 12, { scale: FULL_SIZE });

  const leftNum = text('', 32, { style: 'white' });
  const left = group(SPINS_LEFT, pill(SPINS_LEFT, { fill: 'rgba(60,10,70,.92)', line: '#ffd764' }), leftNum);
  const extraLabel = text('', 96, { style: 'bigWin', maxWidth: 760 }).place({ active: false });
  const node = new Node().add(curtain(), body, left.at(430, 160), extraLabel.at(0, 172));
  return { node, body, wheel, gold, sumLabel, leftNum, extraLabel };
});
