// The store of this build where there is no phone's store: the game server sells for nothing, after a question.

import { Language } from '../base/Language';
import { HttpUtil } from '../net/HttpUtil';
import { askPlayer } from '../popups/messageBox';

/** `done` runs once, with a text when something has to be told. */
export function standInStore({ id, amount }: { id: string; amount: number }, done: (message?: string) => void) {
  const buy = () =>
    HttpUtil.http(
      'standInStore',
      { product: id },
      (answer: { message?: string } | null) => done(answer?.message),
      () => done(Language.lang('charge_fail')),
    );
  askPlayer(Language.lang('standInStore_ask', '', [amount]), buy, done);
}
