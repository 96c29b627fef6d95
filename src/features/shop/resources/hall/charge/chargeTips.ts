/*
 * Builds the small sign shown while a payment is waited for. The label starts empty, and it and
 * the cancel button are returned so that the component can change them.
 */
import { prefab } from '#engine/prefab';
import { button, group, pill, text, waitingSign } from '#ui';
import { ChargeTips } from '../../../ChargeTips';

const SIZE = [460, 232] as const;

export default prefab(ChargeTips, (tips) => {
  const label = text('', 20, { wrap: 410 }).at(0, -8);
  const cancelNode = button('blue', 'common_cancel', () => tips.cancel()).node.at(0, -78);
  const ground = pill(SIZE, { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius: 26 });
  return { node: group(SIZE, ground, waitingSign(70).at(0, 66), label, cancelNode), label, cancelNode };
});
