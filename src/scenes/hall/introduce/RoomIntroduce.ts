// The introductions of the rooms, a page for each. The window opens at the room that it is asked for.

import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import { RoomIntroduceData, type RoomIntroduceRow } from '#core/rooms/RoomIntroduceData';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { PageView } from '#ui/lists/PageView';
import type { RoomIntroducePage } from './RoomIntroducePage';

export class RoomIntroduce extends MyComponent {
  readonly titleLabel!: Label;
  readonly pageNode!: PageView<RoomIntroducePage>;
  private rooms: readonly RoomIntroduceRow[] = [];

  startFinish() {
    const { pageNode } = this;
    this.rooms = RoomIntroduceData.data.filter(({ Show }) => Show === '1');
    pageNode.refreshPage({ count: this.rooms.length, data: this.rooms });
    const asked = this.rooms.findIndex(({ RoomID }) => Number(RoomID) === Number(dataOf(this)));
    pageNode.pageView.node.on('pageturn', this.turned, this);
    pageNode.pageView.scrollToPage(Math.max(0, asked), 0);
    this.turned();
  }

  private turned() {
    const { current } = this.pageNode.pageView;
    const room = this.rooms[current];
    if (room) setWords(this.titleLabel, `room_${room.RoomID}`);
    // only the current page and its neighbours are active
    this.pageNode.itemList.forEach(({ node }, i) => {
      node.active = Math.abs(i - current) <= 1;
    });
  }

  closeBtn() {
    this.closeBtnClick();
  }
}
