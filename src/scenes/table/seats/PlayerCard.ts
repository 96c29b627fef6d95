// The card of a player, with his name, level and cannon. On the card of another player there are also things to throw
// at him. `SeatCard` fills it in.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { room } from '#core/player/room';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { CustomBtn } from '#ui';

export class PlayerCard extends MyComponent {
  readonly bgNode!: Node;
  readonly playerHeadIcon!: Sprite;
  readonly nicknameLabel!: Label;
  readonly levelLabel!: Label;
  /** The highest multiple that his cannon has reached. */
  readonly cannonLabel!: Label;
  readonly userIdLabel!: Label;
  readonly vipLabel!: Label;
  /** A button for each thing that can be thrown, and its price in this room. */
  readonly magicBtns?: readonly CustomBtn[];
  readonly costGoldText?: Node;
  readonly costEnergyText?: Node;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.CLOSE_PLAYERINFO_NODE, this.closePlayerInfoNode);
    const energy = room.checkEnergyGame();
    if (this.costGoldText) this.costGoldText.active = !energy;
    if (this.costEnergyText) this.costEnergyText.active = energy;
  }

  closePlayerInfoNode() {
    this.node.destroy();
  }
}
