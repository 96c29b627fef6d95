// The window with the agreement.

import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import { prefab } from '#engine/prefab';
import { LARGE, panel, scroll, text } from '#ui';

class UserProtocol extends Component {
  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.UserProtocol);
  }
}

export default prefab(UserProtocol, (page) => {
  const words = text('agreement_text', 17, { wrap: 780, align: 0 });
  return { node: panel('login_agreement', LARGE, [scroll([800, 450], words).at(0, -16)], () => page.closeBtnClick()) };
});
