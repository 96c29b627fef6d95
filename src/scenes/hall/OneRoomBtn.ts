// The card of a room in one of the hall's lists, with what the room asks for.

import { getWan } from '../../core/base/amounts';
import { Language } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { GameTypeId } from '../../core/player/room';
import { type RoomBaseInfoRow, roomRules } from '../../core/rooms/rooms';
import type { Button } from '../../engine/button';
import type { Layout } from '../../engine/layout';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';

export class OneRoomBtn extends MyComponent {
  /** The type of the room. */
  readonly roomId!: number;
  readonly card!: Button;
  /** What the room asks for: gold, and a cannon. */
  readonly needs!: Layout;
  readonly timesNode!: Node;
  readonly timesLabel!: Label;
  readonly cannonNode!: Node;
  readonly cannonLabel!: Label;
  /** Leads to the choice of a table, where the room offers it. */
  readonly selectBtn?: Button;
  private rules?: RoomBaseInfoRow;

  override async start() {
    this.rules = (await this.alive(roomRules()))?.[this.roomId];
    if (!this.rules) return;
    const { joinGold, joinGoldMax, joinCannon } = this.rules;
    const range = `${getWan(joinGold)}-${getWan(joinGoldMax)}`;
    const isFirst = this.roomId === GameTypeId.novice;
    this.timesLabel.text = isFirst ? range : Language.lang('room_enterGold', '', [getWan(joinGold)]);
    this.cannonLabel.text = Language.lang('room_cannon', '', [joinCannon]);
    this.showNeeds();
  }

  override onEnable() {
    this.showNeeds();
  }

  /** Names the cannon only to those who have still to reach the room. */
  private showNeeds() {
    this.cannonNode.active = this.timesNode.active = false;
    if (!this.rules) return;
    const isClassic = this.roomId <= GameTypeId.abyss;
    const { joinCannon, joinGold, joinGoldMax } = this.rules;
    const isSmall = PlayerData.getUnLockedCannon() < joinCannon;
    this.cannonNode.active = isClassic ? this.roomId > GameUtil.instance.room2DefaultIndex : isSmall;
    this.timesNode.active = (isClassic || !isSmall) && joinGold + joinGoldMax > 0;
  }
}
