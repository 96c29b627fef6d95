import identity from '@lobehub/fluent-emoji-3d/assets/1faaa.webp';
import { RealNameTips1 } from '../../src/account/RealNameTips1';
import { prefab } from '../../src/engine/prefab';
import { button } from '../../src/ui';
import { timedNotice } from './timedNotice';

export default prefab(RealNameTips1, (it) => {
  const verify = button('green', 'realName_verify', () => it.goToRealNameAuth(), 'large').at(0, -118);
  verify.node.name = 'verifyBtn';
  return timedNotice('realName_title', identity, [verify], () => it.closeRealNameTips1Layer());
});
