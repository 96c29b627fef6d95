/*
 * Builds the window of AntiAddictionTips1: a timed notice with one OK button, which is returned
 * along with the notice's own parts.
 */
import { prefab } from '#engine/prefab';
import { button } from '#ui';
import { AntiAddictionTips1 } from '../../AntiAddictionTips1';
import { timedNotice } from './timedNotice';

export default prefab(AntiAddictionTips1, (it) => {
  const sureBtn = button('yellow', 'common_ok', () => it.close(), 'large');
  // The ways out differ: the OK button calls close, the notice itself is given closeBtnClick.
  const parts = timedNotice('realName_playTimeTitle', 'clock', [sureBtn.at(0, -118)], () => it.closeBtnClick());
  return { ...parts, sureBtn };
});
