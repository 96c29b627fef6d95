// Where the player's new face comes from.
import { MyCommonpent } from '../base/MyCommonpent';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { GameUtil } from '../session/GameUtil';

export class ChoosePhotoLayer extends MyCommonpent {
  takePhotoBtnCkick() {
    void GameUtil.takePhotoAndUpload();
  }

  albumChooseBtnCkick() {
    void GameUtil.selectPhotoAndUpload();
  }

  closeBtnCkick() {
    PopLayerManger.closeView(ViewConstantVals.ChoosePhotoLayer);
  }
}
