import { EVERYWHERE, noticeGround } from '#core/popups/noticePieces';
import { ResLoadLayer } from '#core/popups/ResLoadLayer';
import { prefab } from '#engine/prefab';
import { button, group, text, veil, waitingSign } from '#ui';

const SIZE = [460, 210] as const;

export default prefab(ResLoadLayer, (wait) => {
  const resourceLabel = text('loading_resources', 20, { maxWidth: 420 }).at(0, -50);
  const p_loadNode = group(SIZE, waitingSign(84).at(0, 28), resourceLabel);
  const p_loadEndNode = group(
    SIZE,
    text('LoadingError', 21, { wrap: 400 }).at(0, 36),
    button('blue', 'common_cancel', () => wait.cancelClick(), 'middle').at(-96, -52),
    button('yellow', 'loading_reload', () => wait.reloadClick(), 'middle').at(96, -52),
  ).place({ active: false });
  return {
    node: group(EVERYWHERE, veil(160), noticeGround(SIZE), p_loadNode, p_loadEndNode),
    p_loadNode,
    p_loadEndNode,
    resourceLabel,
  };
});
