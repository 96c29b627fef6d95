import { prefab } from '#engine/prefab';
import { button } from '#ui';
import { AntiAddictionTips1 } from '../../AntiAddictionTips1';
import { timedNotice } from './timedNotice';

export default prefab(AntiAddictionTips1, (it) => {
  const close = () => it.closeAntiAddictionTipsLayer();
  const sure = button('yellow', 'common_ok', close, 'large').at(0, -118);
  return timedNotice('realName_playTimeTitle', 'clock', [sure], close);
});
