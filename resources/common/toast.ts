import { Toast } from '#core/base/Toast';
import { noticeGround } from '#core/popups/noticePieces';
import { prefab } from '#engine/prefab';
import { group, redTag, text, tick, waitingSign } from '#ui';

export default prefab(Toast, () => {
  const ground = noticeGround([300, 48], 24);
  const contentLabel = text('', 20);
  const signs = { wait: waitingSign(40), done: tick(), fail: redTag('!', 26) };
  return { node: group([300, 48], ground, ...Object.values(signs), contentLabel), ground, contentLabel, signs };
});
