// Where a tap on a message of the news strip leads.

import { ConstantVals } from '#core/base/ConstantVals';
import { GameTypeId } from '#core/player/room';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { to, toMall, type Way } from '#core/popups/ways';
import { loginToRoomById } from '#core/rooms/roomEntry';
import { bus } from '#engine/events';
import { openContests } from '../arena/openContests';
import { shopVipGiftLayer } from '../shop/vip/shopVipGiftLayer';

const toRoom = (room: GameTypeId) => () => void loginToRoomById(room);

const targets: Readonly<Record<number, Way>> = {
  1: () => bus.emit(ConstantVals.SHOW_ACTIVITY),
  2: () => toMall(),
  3: () => void shopVipGiftLayer(),
  5: to(views.BagLayer),
  6: openContests,
  7: toRoom(GameTypeId.novice),
  8: toRoom(GameTypeId.treasure),
  9: toRoom(GameTypeId.dragonPalace),
  10: toRoom(GameTypeId.abyss),
};

/** Follows a message, by its `contentType`. Most of them lead nowhere. */
export const followNews = (contentType: number) => targets[contentType]?.();
