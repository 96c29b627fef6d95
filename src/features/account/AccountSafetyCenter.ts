// The account's settings, a page each, every one confirmed with a code.

import { MyComponent } from '../../core/base/MyComponent';
import { dataOf } from '../../core/popups/PopDataLayer';
import type { Toggle } from '../../engine/button';
import type { Node } from '../../engine/node';
import { closeSettings } from './pages/CodePage';

declare module '../../core/popups/ViewConstantVals' {
  interface ViewData {
    /** The only page that is asked for. */
    AccountSafetyCenter: number | undefined;
  }
}

export class AccountSafetyCenter extends MyComponent {
  /** One for each page. */
  readonly tabs!: readonly Toggle[];
  readonly pages!: readonly Node[];
  /** One of them takes the place of the tabs, where there is only one page. */
  readonly pictures!: readonly Node[];

  override onLoad() {
    super.onLoad();
    const only = dataOf<number | undefined>(this);
    for (const tab of this.tabs) tab.node.active = only === undefined;
    this.pictures.forEach((picture, i) => {
      picture.active = i === only;
    });
    this.tabs[only ?? 0]!.isChecked = true;
    this.show(only ?? 0);
  }

  show(chosen: number) {
    this.pages.forEach((page, i) => {
      page.active = i === chosen;
    });
  }

  closeBtnClick() {
    closeSettings();
  }
}
