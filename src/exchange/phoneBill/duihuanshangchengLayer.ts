// The small exchange for phone credit, with the way to what has been exchanged.
import { MyCommonpent } from '../../base/MyCommonpent';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';

export class duihuanshangchengLayer extends MyCommonpent {
  phoneClick() {
    PopLayerManger.popView(ViewConstantVals.InputPhoneNumLayer);
  }

  recordClick() {
    PopLayerManger.popView(ViewConstantVals.duihuanjiluLayer);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.duihuanshangchengLayer);
  }
}
