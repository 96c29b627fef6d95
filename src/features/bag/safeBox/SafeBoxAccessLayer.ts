// Asks how many of an item go into the safe box. They leave the bag only when the server has made a code for the box.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { CountPicker, type Direction, type Picked } from '../CountPicker';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    SafeBoxAccessLayer: Picked;
  }
}
declare module '#engine/events' {
  interface Payloads {
    /** The player has chosen how many of an item go into the safe box. */
    SAFEBOX_SAVE: [id: number, count: number];
  }
}

export class SafeBoxAccessLayer extends CountPicker {
  protected move(id: number, _direction: Direction, count: number) {
    bus.emit(ConstantVals.SAFEBOX_SAVE, id, count);
  }
}
