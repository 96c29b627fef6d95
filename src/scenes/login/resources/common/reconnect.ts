// The notice that the connection is lost, with the seconds that are left.

import { noticeGround } from '#core/popups/noticePieces';
import { prefab } from '#engine/prefab';
import { group, text, waitingSign } from '#ui';
import { LoginNetCutScript } from '../../LoginNetCutScript';

const SIZE = [440, 170] as const;

export default prefab(LoginNetCutScript, () => {
  const timeOutLabel = text('30', 26, { style: 'white' });
  const words = text('networkdibreak', 22, { maxWidth: 380 });
  const node = group(SIZE, noticeGround(SIZE), waitingSign(84).at(0, 26), timeOutLabel.at(0, 26), words.at(0, -52));
  return { node, timeOutLabel };
});
