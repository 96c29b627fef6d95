// Columns from left to right.
import type { Prefab } from '#engine/prefab';
import { type ListCell, type ListLayout, ListView } from './ListView';

/** Between two cells that are made one by one. */
const SECONDS_A_CELL = 0.017;

export interface ColumnLayout extends ListLayout {
  itemWidget: number;
  /** Free space behind the last column. */
  rightPadding?: number;
  /** Makes all cells at once instead of one a frame. */
  rightNowLoad?: boolean;
}

export class ListViewCtrlHorizontal<Cell extends ListCell> extends ListView<Cell> {
  private readonly rightNowLoad: boolean;

  constructor(itemTemplate: Prefab<Cell>, layout: ColumnLayout) {
    super(true, itemTemplate, layout.itemWidget, layout, layout.rightPadding);
    this.rightNowLoad = !!layout.rightNowLoad;
  }

  /** Spare: nothing uses it at present. */
  scrollToRight() {
    this.scrollTo(this.longest);
  }

  /** Spare: nothing uses it at present. */
  scrollToLeft() {
    this.scrollTo(0);
  }

  protected override fill() {
    if (this.rightNowLoad) super.fill();
    else this.schedule(this.fillSlowly, SECONDS_A_CELL);
  }

  private fillSlowly() {
    if (this.items.length < this.spawnCount) return this.makeCell();
    this.unschedule(this.fillSlowly);
    for (const cell of this.items) cell.initFinish?.();
  }
}

/** A list of columns, to be filled with `reloadData`. */
export const wideList = <Cell extends ListCell>(itemTemplate: Prefab<Cell>, layout: ColumnLayout) =>
  new ListViewCtrlHorizontal(itemTemplate, layout);
