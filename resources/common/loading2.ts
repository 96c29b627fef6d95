import { prefab } from '../../src/engine/prefab';
import { group, pill, text, veil, waitingSign } from '../../src/ui';
import { LoadDataLayer } from '../../src/util/LoadDataLayer';

export default prefab(LoadDataLayer, () => {
  const maskNode = veil().place({ opacity: 120 });
  maskNode.setSize(3000, 3000);
  const ground = pill([240, 150], { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius: 28 });
  const words = text('Loading', 20, { maxWidth: 210 }).at(0, -46);
  return { node: group([3000, 3000], maskNode, ground, waitingSign(76).at(0, 18), words), maskNode };
});
