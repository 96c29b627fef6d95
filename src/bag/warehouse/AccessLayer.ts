// How many of an item go into the warehouse, or come out of it.
import { tell } from '../../net/requests';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { ClientCmd } from '../../proto/ClientCmd';
import { CountPicker, type Direction, type Picked } from '../CountPicker';

declare module '../../popups/ViewConstantVals' {
  interface ViewData {
    AccessLayer: Picked;
  }
}

export class AccessLayer extends CountPicker {
  /** The warehouse hears the answer. */
  protected move(id: number, type: Direction, count: number) {
    tell(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type, items: `${id},${count}` });
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.AccessLayer);
  }
}
