// The rules of the goblin's prize pool. The player can't fire while they are open.

import { BulletPause } from '#core/popups/BulletPause';

export class GoblinIntroduce extends BulletPause {
  closeIntroduce() {
    this.closeBtnClick();
  }
}
