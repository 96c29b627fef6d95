// Asks how many of an item go into the warehouse, or come out of it.
import { ask, tell } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import { CountPicker, type Direction, type Picked } from '../CountPicker';
import { Transfer } from '../rules';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    AccessLayer: Picked;
  }
}

export class AccessLayer extends CountPicker {
  /** Sends the request. The bag's window hears the answer, and shows the warehouse anew. */
  protected async move(id: number, type: Direction, count: number) {
    const moved = await ask(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type, items: `${id},${count}` });
    if (!moved) tell(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type: Transfer.none }); // only the answer may have been lost
  }
}
