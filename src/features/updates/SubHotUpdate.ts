// The update of one language, on a phone.
import { type Ended, PackUpdate } from './PackUpdate';
import { languagePack } from './packs';

export class SubHotUpdate extends PackUpdate {
  protected readonly progressWords = 'update_downloadingLang';

  /** `name` is the folder of the language, such as "langen". */
  hotUpdate(ended: Ended, name: string) {
    this.updatePack(languagePack(name), ended);
  }
}
