// What the table is told of somebody who sits there.
import type { Seat, Table } from '../core/table';
import { userOf } from '../core/userOf';
import { multiplesOf, roomRow } from '../tables/rooms';
import { equippedOf } from './equipped';
import { balancesOf } from './purse';
import { trialNews } from './shooting';

/** A seated player, as all at the table may see him. */
export function newsOf(table: Table, seat: Seat) {
  const { chairId, player, robot, multiple } = seat;
  const multiples = multiplesOf(roomRow(table.roomType)!);
  return {
    chairId,
    roomTypeId: table.roomType,
    userInfo: player ? userOf(player) : robot,
    isandroid: !player,
    diamond: player?.diamond ?? robot!.userId % 500,
    magicStone: balancesOf(seat).magicStone,
    nowCannoon: multiple,
    minCanoon: multiples[0],
    maxCanoon: player?.saved.unlockedCannon ?? multiple,
    // robots wear what comes with their VIP level
    cannonSkin: player?.saved.curSkin ?? robot!.vipLevel,
    nowSecondaryCannon: player?.saved.unlockedSecondaryCannon ?? multiple,
    secondaryCannonSkin: player?.saved.curSecondarySkin ?? 0,
    ...(player && trialNews(player)),
    gameServerEnterRoomExt: seat.score ? { integral: seat.score.points, bulletCount: seat.score.bullets } : {},
    bombSkill: equippedOf(seat)?.skill.id,
  };
}
