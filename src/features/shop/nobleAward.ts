// The daily award for players who have the monthly card.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { ITEM } from '#core/items/ids';
import { ask } from '#core/net/requests';
import { LoginManager } from '#core/player/LoginManager';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { amountsOf } from '#core/popups/rewards';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';

/** By which the monthly card gives the award of the day. */
const TAKE_DAILY_AWARD = 7;

/** The game asks for it by itself. */
export const takeDailyAward = () =>
  ask(
    ClientCmd.SPECIAL_ITEM_HANDLE,
    { itemId: ITEM.nobleCard, type: TAKE_DAILY_AWARD },
    { quiet: true, done: recvUseItem },
  );

/** The balances don't count the award until the player has taken it from the pop-up. */
function recvUseItem({ result, item }: Answer<ClientCmd.SPECIAL_ITEM_HANDLE>) {
  if (!result || !stage.scene) return;
  const amounts = amountsOf([item.map(({ toolsId, count }) => [toolsId, count])]);
  bus.emit(ConstantVals.RESERVE_ITEM_ADD, amounts);
  // in the hall, the award is one of the greetings, which take turns by themselves
  turns.open(() =>
    PopLayerManager.popView(ViewConstantVals.nobleAwardLayer, {
      item: item.map(({ toolsId, count }) => ({ itemId: toolsId, count })),
      title: Language.lang('vipAward_title'),
      closeCallBack: () => bus.emit(ConstantVals.RESERVE_ITEM_SUB, amounts),
      target: LoginManager,
    }),
  );
}
