// The badge above a seat, with the amount that was won and the fish that paid it.

import { formatNum } from '../../../core/base/amounts';
import { random } from '../../../core/base/chance';
import { MyComponent } from '../../../core/base/MyComponent';
import { PackManager } from '../../../core/items/PackManager';
import type { DropItem } from '../../../core/proto/schema';
import type { Node } from '../../../engine/node';
import { pictureAt } from '../../../engine/picture';
import { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';

/** Seconds between two numbers while the digits roll. */
const ROLLS = 0.08;
/** Width of an item's icon. */
const THING = 44;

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

  /** While the winner still plays for his sum, as many digits roll as it has. */
  roll(sum: number) {
    const most = 10 ** String(sum).length;
    this.schedule(() => this.setLabelContent(random(most / 10, most - 1), null, true), ROLLS);
  }

  /** Shows what the big piranha has dropped: one icon for each kind of item. */
  setPiranhaDrop(dropGroups: readonly (readonly DropItem[])[]) {
    const items = [...new Set(dropGroups.flat().map(({ itmeId }) => itmeId))];
    items.forEach((item, i) => {
      const icon = new Sprite(PackManager.loadPropSpriteFrame(item), [THING, THING]);
      this.node.put(icon.at((i - (items.length - 1) / 2) * THING, 0, { name: String(item) }));
    });
  }
}
