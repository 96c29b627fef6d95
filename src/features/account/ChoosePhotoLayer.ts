// Asks whether the player's new picture comes from the camera or from the album.

import { MyComponent } from '#core/base/MyComponent';
import { selectPhotoAndUpload, takePhotoAndUpload } from './avatar';

export class ChoosePhotoLayer extends MyComponent {
  takePhotoBtnClick() {
    void takePhotoAndUpload();
  }

  albumChooseBtnClick() {
    void selectPhotoAndUpload();
  }
}
