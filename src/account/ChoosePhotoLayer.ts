// Where the player's new face comes from.

import { MyComponent } from '../base/MyComponent';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { selectPhotoAndUpload, takePhotoAndUpload } from './avatar';

/**
 * Offers the camera or the album and hands the rest to the avatar functions. Neither choice is
 * waited for, and neither handler closes this view itself.
 */
export class ChoosePhotoLayer extends MyComponent {
  takePhotoBtnClick() {
    // `void` marks the promise as deliberately not awaited: the click handler returns at once, and
    // no result comes back here.
    void takePhotoAndUpload();
  }

  albumChooseBtnClick() {
    void selectPhotoAndUpload();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.ChoosePhotoLayer);
  }
}
