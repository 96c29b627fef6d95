// A chest that opens when the player has done enough tasks. Until then, a touch tells what may be in it.

import { Status } from '#core/base/status';
import { onTap, showWordTips } from '#core/popups/hints';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { Stage } from '../activities/ActivityPage';

/** Seconds for which it is told what may be in it. */
const HINT_STAYS = 2;

export class MilestoneChest extends Component {
  readonly box!: Sprite;
  readonly faces!: { readonly closed: Picture; readonly open: Picture };
  /** The chest hops while it can be opened. */
  readonly beckon!: Animation;
  readonly open!: Node;
  readonly dimMask!: Node;
  readonly progress!: Label;
  /** What the player reads when he touches a closed chest. */
  readonly hint!: string;

  show({ status, curVal, totalVal }: Stage, claim: () => void) {
    const isReady = status === Status.ready;
    this.progress.text = `${Math.min(curVal, totalVal)}/${totalVal}`;
    this.open.active = isReady;
    this.dimMask.active = status === Status.claimed;
    this.box.picture = status === Status.claimed ? this.faces.open : this.faces.closed;
    if (isReady) this.beckon.play();
    else this.beckon.reset();
    this.node.off('touchend');
    if (isReady) onTap(this.node, claim);
    else if (status === Status.ahead) showWordTips(this.node, wordsOf(this.hint), null, HINT_STAYS);
  }
}
