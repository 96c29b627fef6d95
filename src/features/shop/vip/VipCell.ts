// The card of a VIP level: its shield and its cannon.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { type Cannon, medal } from '#ui/table';
import { cannonsOf } from './vipCannons';

export class VipCell extends Component {
  /** The place for the shield of the level. */
  readonly levelSprite!: Node;
  readonly titleLabel!: Label;
  readonly cannonSprite!: Cannon;
  /** Both names of the button: it opens the privileges, or leads back from them. */
  readonly nameSprite!: Node;
  readonly backSprite!: Node;
  /** The shade over a level that the player has not reached. */
  readonly maskNode!: Node;
  readonly arrowNode!: Node;
  onTap?: () => void;

  show(level: number) {
    this.titleLabel.text = wordsOf('common_vip', [level]);
    this.levelSprite.put(medal(level, 56));
    void this.showCannon(level);
  }

  private async showCannon(level: number) {
    const skin = (await this.alive(cannonsOf(level))).at(-1);
    this.cannonSprite.active = !!skin;
    if (skin) this.cannonSprite.skin = skin;
  }
}
