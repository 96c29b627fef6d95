// The store of this build where there is no phone's store: the game server sells for nothing, and the player chooses how the
// payment ends.

import { Language } from '../../core/base/Language';
import { HttpUtil } from '../../core/line/HttpUtil';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { frame } from '../../engine/frame';
import { platform } from '../../engine/platform';
import type { Done, HallMallRow } from './purchase';
import { type Payment, storeCounter } from './StoreCounter';

/** Seconds that the store says nothing of a slow payment, and between two questions to a server that does not answer. */
const SLOW = 9;
const ASK_AGAIN = 2;
const QUESTIONS = 3;

/** `done` runs once. */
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

/** The order belongs to whoever places it, whoever plays by the time that the server answers. */
function orderOf({ id: product }: HallMallRow) {
  const { userId } = PlayerData;
  const { token } = GameUtil.instance;
  // by its number the server knows an order that it has sold already
  const number = platform.secret(8);

  /** Asks until it is known whether the order was sold. Silence is no refusal. */
  return function place(payment: Payment, done: Done, questions = QUESTIONS) {
    const { instance } = GameUtil;
    HttpUtil.http(
      'standInStore',
      { product, order: number, payment },
      (answer: { message?: string } | null) => done(answer?.message),
      () => {
        if (questions > 1) frame.after(ASK_AGAIN, () => place(payment, done, questions - 1));
        else done(Language.lang('store_unsure'), true);
      },
      false,
      instance.tokenOwner === userId ? instance.token : token,
    );
  };
}
