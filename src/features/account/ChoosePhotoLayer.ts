// Asks whether the player's new picture comes from the camera or from the album.

import { MyComponent } from '#core/base/MyComponent';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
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
