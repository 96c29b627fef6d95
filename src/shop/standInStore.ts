// The store of this build where there is no phone's store: the game server sells for nothing, and the player chooses how the
// payment ends.

import { Language } from '../base/Language';
import { frame } from '../engine/frame';
import { platform } from '../engine/platform';
import { HttpUtil } from '../line/HttpUtil';
import { PopLayerManager } from '../popups/PopLayerManager';
import type { Done, HallMallRow } from './purchase';
import { type Payment, storeCounter } from './StoreCounter';

/** Seconds that a slow payment takes, and between two questions to a server that does not answer. */
const SLOW = 9;
const ASK_AGAIN = 2;
const QUESTIONS = 3;

/** `done` runs once. */
export function standInStore(goods: HallMallRow, done: Done) {
  // by its number the server knows an order that it has sold already
  const order = { product: goods.id, order: platform.secret(8) };
  const ends: Record<Payment, () => void> = {
    pay: () => place(order, done),
    slow: () => frame.after(SLOW, ends.pay),
    late: () => place({ ...order, late: 1 }, done),
    refuse: () => done(Language.lang('store_refused')),
    cancel: () => done(),
  };
  PopLayerManager.popView(storeCounter, { goods, decide: (how) => ends[how]() });
}

/** Asks until it is known whether the order was sold. Silence is no refusal. */
function place(order: Record<string, string | number>, done: Done, questions = QUESTIONS) {
  HttpUtil.http(
    'standInStore',
    order,
    (answer: { message?: string } | null) => done(answer?.message),
    () => {
      if (questions > 1) frame.after(ASK_AGAIN, () => place(order, done, questions - 1));
      else done(Language.lang('store_unsure'), true);
    },
  );
}
