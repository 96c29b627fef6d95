// The update of the game itself, on a phone.
import { ConstantVals } from '../../core/base/ConstantVals';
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
