import { LoadDataLayer } from '#core/popups/LoadDataLayer';
import { EVERYWHERE, noticeGround } from '#core/popups/noticePieces';
import { prefab } from '#engine/prefab';
import { group, text, veil, waitingSign } from '#ui';

export default prefab(LoadDataLayer, () => {
  const maskNode = veil(120);
  const words = text('Loading', 20, { maxWidth: 210 }).at(0, -46);
  return { node: group(EVERYWHERE, maskNode, noticeGround([240, 150]), waitingSign(76).at(0, 18), words), maskNode };
});
