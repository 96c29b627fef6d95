// The card of a room, with the gold and the cannon that the room asks for.

import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId } from '#core/player/room';
import { roomRules } from '#core/rooms/rooms';
import type { Button } from '#engine/button';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';

export class OneRoomBtn extends MyComponent {
  /** The number of the room. */
  readonly roomId!: number;
  readonly card!: Button;
  /** The gold and the cannon that the room asks for. */
  readonly needs!: Layout;
  readonly timesNode!: Node;
  readonly timesLabel!: Label;
  readonly cannonNode!: Node;
  readonly cannonLabel!: Label;
  /** Opens the list of tables, if the player may choose his table in this room. */
  readonly selectBtn?: Button;

  /** The cannon is shown only on rooms that the player has not reached yet. */
  override async onEnable() {
    this.cannonNode.active = this.timesNode.active = false;
    const rules = (await this.alive(roomRules()))?.[this.roomId];
    if (!rules) return;
    const { joinGold, joinGoldMax, joinCannon } = rules;
    const range = `${getWan(joinGold)}-${getWan(joinGoldMax)}`;
    const isFirst = this.roomId === GameTypeId.novice;
    this.timesLabel.text = isFirst ? range : Language.lang('room_enterGold', '', [getWan(joinGold)]);
    this.cannonLabel.text = Language.lang('room_cannon', '', [joinCannon]);
    const isClassic = this.roomId <= GameTypeId.abyss;
    const lacksCannon = PlayerData.getUnLockedCannon() < joinCannon;
    this.cannonNode.active = isClassic ? this.roomId > GameUtil.instance.room2DefaultIndex : lacksCannon;
    this.timesNode.active = (isClassic || !lacksCannon) && joinGold + joinGoldMax > 0;
  }
}
