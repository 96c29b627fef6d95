// The player's language: its words, and its copies of the pictures that have words on them.

import { guarded } from '#engine/frame';
import { hasPicture, type Picture, pictureAt } from '#engine/picture';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { playful } from '#engine/text/style';
import { dictionary, TRADITIONAL_TITLE_FONT, wordsOf } from '#ui/letters';
import { inOwnTime } from '../base/hours';
import { E_language, Language, type LanguageName } from '../base/Language';
import { StorageKeys } from '../base/StorageKeys';

/** A component that shows something else in each language. */
export interface Localized {
  applyLanguage(): void;
}

class I18nMgr {
  private wanted = '';
  private readonly localized = new Set<Localized>();

  /** Brings the language that this device has chosen, so that the first screen has its words. */
  init() {
    const stored = Number(platform.storage.getItem(StorageKeys.SET_LANGUAGE));
    return this.setLanguage((E_language[stored] as LanguageName | undefined) ?? 'zh');
  }

  /** Changes all that is on the screen at once. Where the words cannot be had, everything stays as it was. */
  async setLanguage(name: LanguageName) {
    if (name === this.wanted) return;
    this.wanted = name;
    const words = await resources.load<Record<string, string>>(`lang/${name}`);
    if (this.wanted !== name) return; // chosen anew meanwhile
    if (!words) {
      this.wanted = this.language;
      return;
    }
    Language.name = name;
    dictionary.words = Object.fromEntries(Object.entries(words).map(([key, text]) => [key, inOwnTime(text, name)]));
    playful.instead = name === 'zh_tw' ? TRADITIONAL_TITLE_FONT : undefined;
    stage.world.walk((node) => {
      if (node instanceof Label && node.key) node.translate(wordsOf(node.key));
    });
    for (const component of this.localized) guarded(() => component.applyLanguage());
  }

  get language() {
    return Language.name;
  }

  getLanguage = Language.code;

  follow(component: Localized) {
    this.localized.add(component);
  }

  unfollow(component: Localized) {
    this.localized.delete(component);
  }

  /** Where the language's own copy of something lies. */
  _getResPath(path: string) {
    return `lang${this.language || 'zh'}/${path.replace(/^\/+/, '')}`;
  }

  /** Hands over the language's copy of a picture, or null where there is none. */
  _getSprite(path: string, then: (picture: Picture | null) => void) {
    const own = this._getResPath(path);
    then(hasPicture(own) ? pictureAt(own) : null);
  }

  _getLabel(key: string, params?: readonly (string | number)[]) {
    return wordsOf(key, params, '');
  }
}

export const i18nMgr = new I18nMgr();
