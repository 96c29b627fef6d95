// The window of the account's settings: one page for each, and every change is confirmed with a code. Spare, but for the page of
// the spending limit: the others have windows of their own.

import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Toggle } from '#engine/button';
import type { Node } from '#engine/node';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** The number of a page, if the window is to show that one alone, without tabs. */
    AccountSafetyCenter: number | undefined;
  }
}

export class AccountSafetyCenter extends MyComponent {
  /** One tab for each page. */
  readonly tabs!: readonly Toggle[];
  readonly pages!: readonly Node[];
  /** Pictures, one for each page: where the window shows a single page, its picture stands in the place of the tabs. */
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
}
