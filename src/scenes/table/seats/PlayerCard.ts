// The card of a player: who he is, and on somebody else's card also what can be thrown at him. The seat fills it.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { room } from '../../../core/player/room';
import type { Node } from '../../../engine/node';
import type { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';
import type { CustomBtn } from '../../../ui';

export class PlayerCard extends MyComponent {
  readonly bgNode!: Node;
  readonly playerHeadIcon!: Sprite;
  readonly nicknameLabel!: Label;
  readonly levelLabel!: Label;
  /** The highest multiple of his cannon. */
  readonly cannonLabel!: Label;
  readonly userIdLabel!: Label;
  readonly vipLabel!: Label;
  /** One for each thing that can be thrown, and what that costs here. */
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
