// On a phone, shows how the game itself is updated.
import { ConstantVals } from '#core/base/ConstantVals';
import { type Ended, PackUpdate } from './PackUpdate';
import { MAIN } from './packs';

export class HotUpdate extends PackUpdate {
  protected readonly progressWords = 'update_downloading';

  hotUpdate(ended: Ended) {
    this.updatePack(MAIN, ended);
  }

  override versionCompareHandle(running: string, newest: string) {
    ConstantVals.version = running;
    return super.versionCompareHandle(running, newest);
  }
}
