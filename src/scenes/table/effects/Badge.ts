// The badge above a seat, with the amount that was won and the fish that paid it.

import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import type { DropItem } from '#core/proto/schema';
import type { Node } from '#engine/node';
import { pictureAt } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

/** Seconds between two question marks. */
const ASKS_EVERY = 0.35;
/** Most question marks in a row. */
const MOST_MARKS = 3;
/** Size of an item's icon, and the distance between two. */
const ICON = 44;

export class Badge extends MyComponent {
  readonly label!: Label;
  /** The picture of the fish's name, and the disc behind it. */
  readonly fishName!: Sprite;
  readonly cycleBg!: Node;
  /** A word about the amount, below the badge. */
  readonly below!: Label;

  /**
   * Shows an amount, with the fish's name if there is a picture of it. `isMedallion` shows the disc even without a
   * name.
   */
  setLabelContent(words: number | string, fishNamePath?: string | null, isMedallion = !!fishNamePath) {
    this.label.text = typeof words === 'number' ? formatNum(words) : words;
    this.cycleBg.active = isMedallion;
    this.fishName.active = !!fishNamePath;
    if (fishNamePath) this.fishName.picture = pictureAt(fishNamePath);
  }

  /** The winner still plays for his sum: question marks come one by one, and begin again. Digits would pass for a sum. */
  keepSecret() {
    let asked = 0;
    const ask = () => this.setLabelContent('?'.repeat((asked++ % MOST_MARKS) + 1), null, true);
    ask();
    this.schedule(ask, ASKS_EVERY);
  }

  /** Shows what the big piranha has dropped: one icon for each kind of item. */
  setPiranhaDrop(dropGroups: readonly (readonly DropItem[])[]) {
    const items = [...new Set(dropGroups.flat().map(({ itmeId }) => itmeId))];
    items.forEach((item, i) => {
      const icon = new Sprite(PackManager.loadPropSpriteFrame(item), [ICON, ICON]);
      this.node.put(icon.at((i - (items.length - 1) / 2) * ICON, 0, { name: String(item) }));
    });
  }
}
