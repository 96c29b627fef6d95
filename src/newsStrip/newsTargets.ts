// Where a tap on the news leads, by what they are about.

import { openContests } from '../arena/openContests';
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { GameTypeId } from '../player/roomKinds';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { to, toMall, type Way } from '../popups/ways';
import { loginToRoomById } from '../rooms/roomEntry';
import { shopVipGiftLayer } from '../shop/openShops';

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

/** Other news lead nowhere. */
export const followNews = (contentType: number) => targets[contentType]?.();
