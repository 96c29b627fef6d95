// A boss was caught that this screen no longer shows: its prize begins all the same.

import { ConstantVals } from '../../base/ConstantVals';
import { bus } from '../../engine/events';
import { FishConfig } from '../../fish/FishConfig';
import type { FishStateItem } from '../../proto/schema';
import type { CatchReply } from './Fish';

/**
 * Sends the events of a boss's death from the server's catch data alone, since there is no fish
 * node to start them. The type picks the case, and a type without one sends nothing.
 */
const { fishType, changeGameBg } = FishConfig;

export function tellOfGoneFish(chairId: number, state?: FishStateItem, reply?: CatchReply) {
  // Without a state or its item all three names are undefined, so no case matches and the call has
  // no effect.
  const { mainId, subId, fishType: type } = state?.catchFishItem ?? {};
  switch (type) {
    case fishType.egyptQuene:
      // This event's name carries both ids, as in `7_2` for mainId 7 and subId 2, so it is
      // addressed to one countdown.
      bus.emit(`${ConstantVals.REMOVE_BOSS_COUNTDOWN}${mainId}_${subId}`);
      bus.emit(ConstantVals.EGYPT_DEAD, chairId, state, reply);
      bus.emit(ConstantVals.SHAKE_BG);
      bus.emit(ConstantVals.CHANGE_GAME_BG, changeGameBg.egyptQueenLeave, null, true);
      break;
    case fishType.thief:
      bus.emit(ConstantVals.EGYPT_THIEF_DEAD, chairId, state, reply);
      break;
    case fishType.snakeKing:
      bus.emit(ConstantVals.SNAKE_KING_DEAD);
      break;
    case fishType.snowMan:
      bus.emit(ConstantVals.SNOW_MAN_DEAD);
      break;
    case fishType.orangutan:
      bus.emit(ConstantVals.ORANGUTAN_DEAD);
      break;
  }
}
