// On a phone, a language is brought up to date when the player chooses it.

import { umCounter } from '../../core/phone/counter';
import { bring } from '../../engine/bring';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { platform } from '../../engine/platform';
import { restartSoon, tryAgain } from './appUpdate';
import { HotCode } from './PackUpdate';
import type { SubHotUpdate } from './SubHotUpdate';

interface Parts {
  /** The place of the update, and what makes way for it. */
  readonly hotNode: Node;
  readonly hotHideNode: readonly Node[];
}

/** The app starts anew, and then has the language; or it had the newest already. */
const [UPDATED, CURRENT] = [1, 2] as const;

export class SubpackageMgr extends Component {
  constructor(private readonly parts: Parts) {
    super();
  }

  /** `name` is the folder of the language. The player can try again after an error; `callBack` hears only of success. */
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
