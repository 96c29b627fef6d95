// The award of the day for holders of the noble card.

import { ConstantVals } from '../../core/base/ConstantVals';
import { Language } from '../../core/base/Language';
import { ITEM } from '../../core/items/ids';
import { LoginManager } from '../../core/player/LoginManager';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { amountsOf } from '../../core/popups/rewards';
import { turns } from '../../core/popups/turns';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { bus } from '../../engine/events';
import { stage } from '../../engine/stage';

/** Balances leave it out until it is taken from the pop-up. */
export function recvUseItem({ itemid, result, item }: Answer<ClientCmd.SPECIAL_ITEM_HANDLE>) {
  if (itemid !== ITEM.nobleCard || !result || !stage.scene) return;
  const amounts = amountsOf([item.map(({ toolsId, count }) => [toolsId, count])]);
  bus.emit(ConstantVals.RESERVE_ITEM_ADD, amounts);
  // in the hall it is a greeting, and those come one by one
  turns.open(() =>
    PopLayerManager.popView(ViewConstantVals.nobleAwardLayer, {
      item: item.map(({ toolsId, count }) => ({ itemId: toolsId, count })),
      title: Language.lang('vipAward_title'),
      closeCallBack: () => bus.emit(ConstantVals.RESERVE_ITEM_SUB, amounts),
      target: LoginManager,
    }),
  );
}
