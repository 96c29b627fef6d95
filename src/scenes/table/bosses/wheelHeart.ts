// The middle of a boss's prize wheel: the multiple, with its unit.
import { Node } from '#engine/node';
import { text } from '#ui';

export function wheelHeart(multiple: string | number = '') {
  const label = text(multiple, 50, { style: 'bigWin', maxWidth: 104 });
  const unit = text('boss_unit', 20, { style: 'white', maxWidth: 90 });
  return { node: new Node().add(label.at(0, 9), unit.at(0, -30)), label };
}
