// The badge above a seat: what was won, and from which fish.

import { MyComponent } from '../../../core/base/MyComponent';
import { PackManager } from '../../../core/items/PackManager';
import type { DropItem } from '../../../core/proto/schema';
import type { Node } from '../../../engine/node';
import { pictureAt } from '../../../engine/picture';
import { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';

/** Width of a thing. */
const THING = 44;

export class Badge extends MyComponent {
  readonly label!: Label;
  /** The picture of the fish's name, on a ground of its own. */
  readonly fishName!: Sprite;
  readonly cycleBg!: Node;

  /** Without a name, there is only the amount, unless the medallion is to be seen all the same. */
  setLabelContent(words: number | string, fishNamePath?: string | null, isMedallion = !!fishNamePath) {
    this.label.text = words;
    this.cycleBg.active = isMedallion;
    this.fishName.active = !!fishNamePath;
    if (fishNamePath) this.fishName.picture = pictureAt(fishNamePath);
  }

  /** What the big piranha has let fall: one picture for each kind of thing. */
  setPiranhaDrop(dropGroups: readonly (readonly DropItem[])[]) {
    const items = [...new Set(dropGroups.flat().map(({ itmeId }) => itmeId))];
    items.forEach((item, i) => {
      const icon = new Sprite(PackManager.loadPropSpriteFrame(item), [THING, THING]);
      this.node.put(icon.at((i - (items.length - 1) / 2) * THING, 0, { name: String(item) }));
    });
  }
}
