// The badge above a seat, with the amount that was won and the fish that paid it.

import { formatNum } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import type { DropItem } from '#core/proto/schema';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { group, pill, styled, text } from '#ui';

/** The letters of a sum: a neighbour's are silver, like all that he wins. */
export const SUMS = { own: styled('bigWin', 42), neighbours: styled('silver', 38) };
/** Size of the plate that says that the winner still plays. */
const PLATE = [150, 42] as const;
const PLATE_Y = -40;
/** The winner's name, below that plate. */
const NAME = { size: 19, y: -34 };
/** Size of an item's icon, and the distance between two. */
const ICON = 44;

export class Badge extends MyComponent {
  readonly label!: Label;
  /** The disc, with the face of the fish. */
  readonly cycleBg!: Node;
  /** The light that turns behind it. */
  readonly light!: Node;
  /** The face, unless each such badge shows the same. */
  readonly face!: Node;
  /** A word about the amount, below the badge. */
  readonly below!: Label;

  /** A neighbour's badge is quieter than the player's own. */
  tellWhose(isMine: boolean) {
    this.label.style = isMine ? SUMS.own : SUMS.neighbours;
    this.light.active = isMine;
  }

  /** Shows an amount, on the disc or alone. */
  setLabelContent(words: number | string, isMedallion = true) {
    this.label.text = typeof words === 'number' ? formatNum(words) : words;
    this.cycleBg.active = isMedallion;
  }

  /** The winner still plays for his sum. */
  tellPlays(winner: string) {
    this.setLabelContent('');
    const plate = pill(PLATE, { fill: 'rgba(60,16,0,.9)', line: '#ffd764', radius: PLATE[1] / 2 });
    const words = text('badge_plays', 25, { style: 'gold', maxWidth: PLATE[0] - 24 });
    const name = text(winner, NAME.size, { style: 'white', maxWidth: PLATE[0] }).at(0, NAME.y);
    this.node.put(group(PLATE, plate, words, name).at(0, PLATE_Y));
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
