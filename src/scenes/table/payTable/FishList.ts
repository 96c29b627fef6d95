// The whole pay table on one board, with special fish below the others. The cannon stops while it is open.

import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { BulletPause } from '#core/popups/BulletPause';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Layout } from '#engine/layout';
import { payCell } from './cells';

/** Kind of the rows for special fish, which show a name instead of a multiple. */
const SPECIAL = '3';

export class FishList extends BulletPause {
  readonly layoutNode!: Layout;
  readonly specialNode!: Layout;

  override onLoad() {
    super.onLoad();
    for (const [picture, kind, label] of TableConfig.fishLists[room.gameTypeId] ?? []) {
      const type = Number(picture.split('_')[1]);
      if (kind === SPECIAL) this.specialNode.put(payCell({ type, pays: '', isBoss: true }));
      else this.layoutNode.put(payCell({ type, pays: label, isBoss: false }));
    }
  }

  onCloseClick() {
    PopLayerManager.closeView(ViewConstantVals.fishList);
  }
}
