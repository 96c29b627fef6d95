// The whole pay table on one board, in the order and with the gaps of the list that somebody has written for the room. The cannon
// rests while it is read.

import { TableConfig } from '../../../core/fish/TableConfig';
import { room } from '../../../core/player/room';
import { PauseFire } from '../../../core/popups/PauseFire';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import type { Layout } from '../../../engine/layout';
import { group } from '../../../ui';
import { CELLS, payCell } from './cells';

/** Kinds of rows: fish with a prize of their own, which go by their names, and gaps. */
const SPECIAL = '3';
const GAP = '-1';
/** Has a list in any case. */
const FIRST_ROOM = 1;

export class FishList extends PauseFire {
  /** Ordinary fish and gaps, and below them the special ones. */
  readonly layoutNode!: Layout;
  readonly specialNode!: Layout;

  override onLoad() {
    super.onLoad();
    this.stopFire();
    const { fishLists } = TableConfig;
    for (const [picture, kind, label] of fishLists[room.gameTypeId] ?? fishLists[FIRST_ROOM]!) {
      const type = Number(picture.split('_')[1]);
      if (kind === SPECIAL) this.specialNode.put(payCell({ type, pays: '', isBoss: true }));
      else this.layoutNode.put(kind === GAP ? group(CELLS.normal) : payCell({ type, pays: label, isBoss: false }));
    }
  }

  onCloseClick() {
    PopLayerManager.closeView(ViewConstantVals.fishList);
  }
}
