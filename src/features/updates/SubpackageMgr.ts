// On a phone, updates a language when the player chooses it.

import { umCounter } from '#core/phone/counter';
import { bring } from '#engine/bring';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { restartSoon, tryAgain } from './appUpdate';
import { HotCode } from './PackUpdate';
import type { SubHotUpdate } from './SubHotUpdate';

interface Parts {
  /** The node in which the update is shown, and what is hidden meanwhile. */
  readonly hotNode: Node;
  readonly hotHideNode: readonly Node[];
}

// how a successful update ends
/** The app restarts with the new files. */
const UPDATED = 1;
/** It already had the newest ones. */
const CURRENT = 2;

export class SubpackageMgr extends Component {
  constructor(private readonly parts: Parts) {
    super();
  }

  /**
   * Updates the language whose folder is `name`, such as "langen". After an error, the player can try again; `callBack` is
   * called only after a success.
   */
  async subHotUpdate(name: string, callBack: (how: 1 | 2) => void) {
    if (!platform.host || !name) return;
    const { hotNode } = this.parts;
    const update = await bring<SubHotUpdate>('updates/SubHotUpdate', hotNode, { prepare: () => hotNode.clear() });
    if (!update) return;
    this.showHot();
    const run = () =>
      update.hotUpdate((code) => {
        if (code === HotCode.UPDATE_FINISHED) {
          callBack(UPDATED);
          umCounter('A_GameLangtHotUpdateFinish', '语言更新完成');
          restartSoon();
        } else if (code === HotCode.ALREADY_UP_TO_DATE) {
          this.hideHot();
          callBack(CURRENT);
        } else {
          tryAgain(code, update, run);
        }
      }, name);
    run();
  }

  showHot() {
    this.show(true);
  }

  hideHot() {
    this.show(false);
  }

  private show(isUpdating: boolean) {
    this.parts.hotNode.active = isUpdating;
    for (const node of this.parts.hotHideNode) node.active = !isUpdating;
  }
}
