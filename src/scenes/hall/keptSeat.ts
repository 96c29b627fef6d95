// Whoever has lost his line at a table learns in the hall that his seat is kept for a while, and how he gets back to it.

import { Language } from '#core/base/Language';
import { ARENAS, room } from '#core/player/room';
import { askPlayer } from '#core/popups/messageBox';
import { enterRoom } from '#core/rooms/entering';
import type { Node } from '#engine/node';
import { offerMatch } from '#features/arena/backToMatch';

let question: Node | undefined;

export function offerKeptSeat() {
  const { seatWaitsIn: type } = room;
  if (!type) return question?.destroy(); // it ends with the seat
  if (question?.isValid || room.checkInGame()) return; // asked, or on his way to a table: the hall is about to go
  question = ARENAS.includes(type)
    ? offerMatch(type)
    : askPlayer(Language.lang('hall_seatKept'), ['hall_toSeat', () => void enterRoom(type)], ['hall_stay']);
}
