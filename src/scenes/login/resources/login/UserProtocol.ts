// The window with the agreement.

import { MyComponent } from '#core/base/MyComponent';
import { prefab } from '#engine/prefab';
import { LARGE, panel, scroll, text } from '#ui';

class UserProtocol extends MyComponent {}

export default prefab(UserProtocol, (page) => {
  const words = text('agreement_text', 17, { wrap: 780, align: 0 });
  return { node: panel('login_agreement', LARGE, [scroll([800, 450], words).at(0, -16)], () => page.closeBtnClick()) };
});
