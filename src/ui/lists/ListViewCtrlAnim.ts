// Rows from top to bottom that their owner can take over for a while, to move them.
import type { Prefab } from '#engine/prefab';
import type { ListCell } from './ListView';
import { ListViewCtrl, type RowLayout } from './ListViewCtrl';

export class ListViewCtrlAnim<Cell extends ListCell> extends ListViewCtrl<Cell> {
  /** While it is set, scrolling gives no cell another row. */
  stopUpdate = false;
  private keptSlot?: number;

  /** The cell in the slot `animIndex` goes on showing what it shows. */
  override updateData({
    animIndex,
    ...args
  }: Parameters<ListViewCtrl<Cell>['updateData']>[0] & { animIndex?: number }) {
    this.keptSlot = animIndex;
    super.updateData(args);
    this.keptSlot = undefined;
  }

  override lateUpdate() {
    if (!this.stopUpdate) super.lateUpdate();
  }

  protected override draw(slot: number) {
    if (slot !== this.keptSlot) super.draw(slot);
  }
}

export const animatedList = <Cell extends ListCell>(itemTemplate: Prefab<Cell>, layout: RowLayout) =>
  new ListViewCtrlAnim(itemTemplate, layout);
