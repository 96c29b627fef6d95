// The rooms of the crazy tribe, side by side, each with its rewards.
import { MyComponent } from '../base/MyComponent';
import type { Prefab } from '../engine/prefab';
import { resources } from '../engine/resources';
import { GameTypeId } from '../player/roomKinds';
import { enterRoom } from '../rooms/entering';
import type { OneRoomBtn } from './OneRoomBtn';
import type { PropLayout } from './PropLayout';
import { countTap } from './roomCounters';

/** Above the middle of a card: it hangs over the upper edge. */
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
    void this.hangPool();
  }

  /** On the card of the room where it is won. */
  private async hangPool() {
    const create = await this.alive(resources.load<Prefab>('game/goblin_imgs/goblin_award_pool'));
    const war = this.rooms.find(({ roomId }) => roomId === GameTypeId.tribalWar);
    if (create && war) war.node.put(create().node.at(0, PLATE));
  }
}
