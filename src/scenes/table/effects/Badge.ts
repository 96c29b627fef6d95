// The badge above a seat, with the amount that was won and the fish that paid it.

import { MyComponent } from '#core/base/MyComponent';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { PackManager } from '#core/items/PackManager';
import type { DropItem } from '#core/proto/schema';
import type { Node } from '#engine/node';
import { pictureAt } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { group, icon, moving, type PictureName, pill, pulse, row, text } from '#ui';
import { character } from '#ui/table';

/** Size of the plate that says what the winner still plays for. It reaches a little over the rim at both sides. */
const PLATE = [172, 46] as const;
const PLATE_Y = -40;
/** Width of the picture on it. */
const STAKE = 40;
/** The unicorn's name, and its figure below that. */
const SEAL = { name: 'game/turntable_inside_game/img/fishname/fn_65_r1', size: 100, y: -20 };
/** The big piranha's name. */
const PIRANHA = 'game/turntable_inside_game/img/fishname/fn_3_r4';
/** Size of an item's icon, and the distance between two. */
const ICON = 44;

export class Badge extends MyComponent {
  readonly label!: Label;
  /** The picture of the fish's name. */
  readonly fishName!: Sprite;
  /** The disc behind it, where it only belongs to a name. */
  readonly cycleBg?: Node;

  /** Shows an amount, with the fish's name if there is a picture of it. */
  setLabelContent(words: number | string, fishNamePath?: string | null) {
    this.label.text = words;
    if (this.cycleBg) this.cycleBg.active = !!fishNamePath;
    this.fishName.active = !!fishNamePath;
    if (fishNamePath) this.fishName.picture = pictureAt(fishNamePath);
  }

  /** Shows the unicorn with its name, and no amount. */
  setSeal() {
    this.label.active = false;
    this.fishName.picture = pictureAt(i18nMgr._getResPath(SEAL.name));
    this.node.put(character('unicorn', SEAL.size).at(0, SEAL.y));
  }

  /** The winner still plays for his sum: a picture says what he will get. */
  playsFor(stake: PictureName) {
    this.setLabelContent('');
    const plate = pill(PLATE, { fill: 'rgba(60,16,0,.9)', line: '#ffd764', radius: PLATE[1] / 2 });
    const words = text('boss_tryLuck', 25, { style: 'gold', maxWidth: PLATE[0] - STAKE - 34 });
    this.node.put(group(PLATE, plate, row(6, [words, moving(icon(stake, STAKE), pulse(1.2, 0.9))])).at(0, PLATE_Y));
  }

  /** Shows what the big piranha has dropped: one icon for each kind of item. */
  setPiranhaDrop(dropGroups: readonly (readonly DropItem[])[]) {
    this.setLabelContent('', i18nMgr._getResPath(PIRANHA));
    const items = [...new Set(dropGroups.flat().map(({ itmeId }) => itmeId))];
    items.forEach((item, i) => {
      const icon = new Sprite(PackManager.loadPropSpriteFrame(item), [ICON, ICON]);
      this.node.put(icon.at((i - (items.length - 1) / 2) * ICON, 0, { name: String(item) }));
    });
  }
}
