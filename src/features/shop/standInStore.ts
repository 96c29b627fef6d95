// Replaces the phone's store where there is none, for developers: everything is free, and the player chooses how the payment
// ends.

import { Language } from '#core/base/Language';
import { HttpUtil } from '#core/line/HttpUtil';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { frame } from '#engine/frame';
import { platform } from '#engine/platform';
import type { Done, HallMallRow } from './purchase';
import { type Payment, storeCounter } from './StoreCounter';

/** The seconds after which a slow payment ends. */
const SLOW = 9;
/** The seconds until an order is repeated that the server hasn't answered. */
const ASK_AGAIN = 2;
/** How often an order is sent at most. */
const QUESTIONS = 3;

/** Opens the store's window. `done` is called once. */
export function standInStore(goods: HallMallRow, done: Done) {
  const place = orderOf(goods);
  const ends: Record<Payment, () => void> = {
    pay: () => place('pay', done),
    slow: () => place('slow', (...end) => frame.after(SLOW, () => done(...end))),
    late: () => place('late', done),
    refuse: () => done(Language.lang('store_refused')),
    cancel: () => done(),
  };
  PopLayerManager.popView(storeCounter, { goods, decide: (how) => ends[how]() });
}

/** The order belongs to the player who has placed it, even if another one has logged in when the server answers. */
function orderOf({ id: product }: HallMallRow) {
  const { userId } = PlayerData;
  const { token } = GameUtil.instance;
  const ownToken = () => (GameUtil.instance.tokenOwner === userId ? GameUtil.instance.token : token);
  // the number of the order, by which the server doesn't sell the same one twice
  const number = platform.secret(8);

  /** Places the order. If the server doesn't answer, the same order is sent again, since it may have been sold. */
  return function place(payment: Payment, done: Done, questions = QUESTIONS) {
    HttpUtil.http(
      'standInStore',
      { product, order: number, payment },
      (answer: { message?: string } | null) => done(answer?.message),
      () => {
        if (questions > 1) frame.after(ASK_AGAIN, () => place(payment, done, questions - 1));
        else done(Language.lang('store_unsure'), true);
      },
      false,
      ownToken(),
    );
  };
}
