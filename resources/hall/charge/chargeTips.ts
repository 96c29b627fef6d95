import { ChargeTips } from '../../../src/commonpopview/ChargeTips';
import { prefab } from '../../../src/engine/prefab';
import { button, group, pill, text, waitingSign } from '../../../src/ui';

const SIZE = [420, 216] as const;

export default prefab(ChargeTips, (tips) => {
  const label = text('', 21, { wrap: 370 }).at(0, -12);
  const cancelNode = button('blue', 'common_cancel', () => tips.cancel()).node.at(0, -70);
  const ground = pill(SIZE, { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius: 26 });
  return { node: group(SIZE, ground, waitingSign(70).at(0, 54), label, cancelNode), label, cancelNode };
});
