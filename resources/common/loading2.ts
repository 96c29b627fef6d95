import { dusk, EVERYWHERE, noticeGround } from '../../src/commonpopview/pieces';
import { prefab } from '../../src/engine/prefab';
import { group, text, waitingSign } from '../../src/ui';
import { LoadDataLayer } from '../../src/util/LoadDataLayer';

export default prefab(LoadDataLayer, () => {
  const maskNode = dusk(120);
  const words = text('Loading', 20, { maxWidth: 210 }).at(0, -46);
  return { node: group(EVERYWHERE, maskNode, noticeGround([240, 150]), waitingSign(76).at(0, 18), words), maskNode };
});
