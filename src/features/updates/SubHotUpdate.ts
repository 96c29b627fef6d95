// On a phone, shows how a language is updated.
import { type Ended, PackUpdate } from './PackUpdate';
import { languagePack } from './packs';

export class SubHotUpdate extends PackUpdate {
  protected readonly progressWords = 'update_downloadingLang';

  /** Updates the language whose folder is `name`, such as "langen". */
  hotUpdate(ended: Ended, name: string) {
    this.updatePack(languagePack(name), ended);
  }
}
