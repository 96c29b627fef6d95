// Where the player's new face comes from.

import { MyComponent } from '../../core/base/MyComponent';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { selectPhotoAndUpload, takePhotoAndUpload } from './avatar';

export class ChoosePhotoLayer extends MyComponent {
  takePhotoBtnClick() {
    void takePhotoAndUpload();
  }

  albumChooseBtnClick() {
    void selectPhotoAndUpload();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.ChoosePhotoLayer);
  }
}
