/*
 * Builds the window of RealNameTips1: a timed notice whose button takes the player to the
 * real-name form through goToRealNameAuth.
 */
import { prefab } from '#engine/prefab';
import { button } from '#ui';
import { RealNameTips1 } from '../../RealNameTips1';
import { timedNotice } from './timedNotice';

export default prefab(RealNameTips1, (it) => {
  const verify = button('green', 'realName_verify', () => it.goToRealNameAuth(), 'large').at(0, -118);
  verify.node.name = 'verifyBtn';
  return timedNotice('realName_title', 'identityCard', [verify], () => it.closeBtnClick());
});
