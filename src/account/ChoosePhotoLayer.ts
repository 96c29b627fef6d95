// Where the player's new face comes from.

import { MyCommonpent } from '../base/MyCommonpent';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { selectPhotoAndUpload, takePhotoAndUpload } from './avatar';

export class ChoosePhotoLayer extends MyCommonpent {
  takePhotoBtnCkick() {
    void takePhotoAndUpload();
  }

  albumChooseBtnCkick() {
    void selectPhotoAndUpload();
  }

  closeBtnCkick() {
    PopLayerManger.closeView(ViewConstantVals.ChoosePhotoLayer);
  }
}
