// Rows from top to bottom.
import type { Prefab } from '#engine/prefab';
import { type ListCell, type ListLayout, ListView } from './ListView';

export interface RowLayout extends ListLayout {
  itemHeight: number;
}

export class ListViewCtrl<Cell extends ListCell> extends ListView<Cell> {
  constructor(itemTemplate: Prefab<Cell>, layout: RowLayout) {
    super(false, itemTemplate, layout.itemHeight, layout);
  }
}

/** A list of rows, to be filled with `reloadData`. */
export const list = <Cell extends ListCell>(itemTemplate: Prefab<Cell>, layout: RowLayout) =>
  new ListViewCtrl(itemTemplate, layout);
