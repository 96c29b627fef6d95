// The list with the rooms of the crazy tribe, each with its rewards.

import { MyComponent } from '#core/base/MyComponent';
import { GameTypeId } from '#core/player/room';
import { enterRoom } from '#core/rooms/entering';
import { bring } from '#engine/bring';
import type { OneRoomBtn } from './OneRoomBtn';
import type { PropLayout } from './PropLayout';
import { countTap } from './roomCounters';

/** How far above the middle of a card the prize pool stands: it lies over the card's upper edge. */
const PLATE = 204;

export class BombBtn extends MyComponent {
  readonly rooms!: readonly OneRoomBtn[];
  readonly propLayouts!: readonly PropLayout[];

  override start() {
    this.rooms.forEach(({ roomId, card }, i) => {
      this.propLayouts[i]!.showRoom(roomId);
      card.onClick = () => {
        countTap(roomId);
        void enterRoom(roomId);
      };
    });
    this.hangPool();
  }

  /** Shows the prize pool on the card of the room where it can be won. */
  private hangPool() {
    const war = this.rooms.find(({ roomId }) => roomId === GameTypeId.tribalWar);
    if (war) void bring('game/goblin_imgs/goblin_award_pool', war.node, { at: { x: 0, y: PLATE } });
  }
}
