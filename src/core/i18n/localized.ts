// Components that follow the language. A text made from its key does so by itself; these are for all else.
import { Component } from '#engine/component';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { i18nMgr, type Localized } from './i18nMgr';

export abstract class FollowsLanguage extends Component implements Localized {
  abstract applyLanguage(): void;

  override onLoad() {
    i18nMgr.follow(this);
    this.applyLanguage();
  }

  override onDestroy() {
    i18nMgr.unfollow(this);
  }
}

/** Shows a picture that has words on it. Spare: nothing uses it at present. */
export class I18nSprite extends FollowsLanguage {
  constructor(private path: string) {
    super();
  }

  set string(path: string) {
    this.path = path;
    this.applyLanguage();
  }

  applyLanguage() {
    i18nMgr._getSprite(this.path, (picture) => {
      if (picture) (this.node as Sprite).picture = picture;
    });
  }
}

/** Shows the words of a key with amounts or names in them. */
export class I18nRichText extends FollowsLanguage {
  constructor(
    private key = '',
    private values: readonly (string | number)[] = [],
  ) {
    super();
  }

  init(key: string, values: readonly (string | number)[] = []) {
    this.key = key;
    this.values = values;
    this.applyLanguage();
  }

  applyLanguage() {
    (this.node as Label).text = i18nMgr._getLabel(this.key, this.values);
  }
}
