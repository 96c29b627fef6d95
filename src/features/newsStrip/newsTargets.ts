// Where a tap on a message of the news strip leads.

import { ConstantVals } from '#core/base/ConstantVals';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { to, toMall, type Way } from '#core/popups/ways';
import { NewsTarget, RoomNews } from '#core/proto/enums';
import { loginToRoomById } from '#core/rooms/roomEntry';
import { bus } from '#engine/events';
import { openContests } from '../arena/openContests';
import { shopVipGiftLayer } from '../shop/vip/shopVipGiftLayer';

const toRoom = (room: number) => () => void loginToRoomById(room);

const targets: Readonly<Record<number, Way>> = {
  [NewsTarget.activities]: () => bus.emit(ConstantVals.SHOW_ACTIVITY),
  [NewsTarget.mall]: () => toMall(),
  [NewsTarget.vipGift]: () => void shopVipGiftLayer(),
  [NewsTarget.bag]: to(views.BagLayer),
  [NewsTarget.contests]: openContests,
  ...Object.fromEntries(Object.entries(RoomNews).map(([room, target]) => [target, toRoom(Number(room))])),
};

/** Follows a message, by its `contentType`. Most of them lead nowhere. */
export const followNews = (contentType: number) => targets[contentType]?.();
