// How many of an item go into the warehouse, or come out of it.
import { tell } from '../../../core/net/requests';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import { CountPicker, type Direction, type Picked } from '../CountPicker';

declare module '../../../core/popups/ViewConstantVals' {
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
