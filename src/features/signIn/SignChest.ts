// A chest that opens when the player has signed in on so many days of the month. Until then, a touch shows what is in it.

import { Status } from '#core/base/status';
import { onTap, showBoxContent } from '#core/popups/hints';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { Chest } from './signIn';

export class SignChest extends Component {
  readonly picture!: Sprite;
  readonly faces!: { readonly closed: Picture; readonly open: Picture };
  /** The chest hops while it can be opened. */
  readonly beckon!: Animation;
  readonly light!: Node;
  readonly shade!: Node;
  readonly readyLabel!: Label;
  readonly dayLabel!: Label;
  onClaim?: () => void;

  show({ day, status, rewards }: Chest) {
    const isReady = status === Status.ready;
    const isClaimed = status === Status.claimed;
    this.dayLabel.text = wordsOf('sign_days', [day]);
    this.dayLabel.active = !isReady;
    this.light.active = this.readyLabel.active = isReady;
    this.shade.active = isClaimed;
    this.picture.picture = isClaimed ? this.faces.open : this.faces.closed;
    if (isReady) this.beckon.play();
    else this.beckon.reset();
    if (isReady) onTap(this.node, () => this.onClaim?.());
    else showBoxContent(this.node, { awards: rewards.map(({ id, count }) => `${id},${count}`).join(';') });
  }
}
