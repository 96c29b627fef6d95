// Asks how many of an item go into the warehouse, or come out of it.
import { ask } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import { CountPicker, type Direction, type Picked } from '../CountPicker';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    AccessLayer: Picked;
  }
}

export class AccessLayer extends CountPicker {
  /** Sends the request. The bag's window hears the answer, and shows the warehouse anew. */
  protected move(id: number, type: Direction, count: number) {
    void ask(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type, items: `${id},${count}` });
  }
}
