// The rooms of the crazy tribe, side by side, each with its rewards.
import { MyCommonpent } from '../base/MyCommonpent';
import { enterRoom } from '../rooms/entering';
import type { OneRoomBtn } from './OneRoomBtn';
import type { PropLayout } from './PropLayout';
import { countTap } from './roomCounters';

export class BombBtn extends MyCommonpent {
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
  }
}
