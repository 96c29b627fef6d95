// Lists of any length from a handful of cells: one that leaves the window at one end comes back at the other with
// another row.
import type { Component } from '#engine/component';
import { clamp } from '#engine/geometry';
import type { Prefab } from '#engine/prefab';
import { ScrollView } from '#engine/scroll';
import { group, type Size } from '../basics';
import { ScrollMark } from '../scrollMark';

/** What a list asks of its cells. */
export interface ListItem<Data> {
  /** The row that the cell shows; the list writes it. */
  itemID: number;
  /**
   * Shows a row of the list's data. The slot is the cell's place in `items`. Rows that the list does not have come, too:
   * the cell is hidden then, and may show itself all the same.
   */
  updateItem(slot: number, row: number, refreshData: Data): void;
  /** Called once in a list that makes its cells one by one, when all are there. */
  initFinish?(): void;
}

export type ListCell = Component & ListItem<never>;
type DataOf<Cell> = Cell extends ListItem<infer Data> ? Data : never;

export interface ListReloadArgs<Data> {
  /** Number of rows; without it, it stays. */
  totalCount?: number;
  /** Handed to every cell; without it, nothing is drawn anew. */
  refreshData?: Data;
  /** The row to begin with; near the end, the end is shown. */
  index?: number;
  /** Begin at the end. */
  bottom?: boolean;
}

export interface ListLayout {
  /** The window that the rows are seen through. */
  size: Size;
  /** Gap around every row. */
  spacing?: number;
  /** Number of cells; without it, as many as the window and scrolling need. */
  spawnCount?: number;
}

export abstract class ListView<Cell extends ListCell> extends ScrollView {
  /** The cells, in the order of their making. */
  readonly items: Cell[] = [];
  totalCount = 0;
  protected readonly spawnCount: number;
  private readonly spacing: number;
  /** From one row to the next. */
  private readonly pitch: number;
  private refreshData?: DataOf<Cell>;
  /** Row of the first cell when the list was last filled. */
  private first = 0;

  constructor(
    horizontal: boolean,
    private readonly itemTemplate: Prefab<Cell>,
    private readonly itemLength: number,
    { size, spacing = 0, spawnCount }: ListLayout,
    /** Free space behind the last row. */
    private readonly padding = 0,
  ) {
    super(horizontal);
    this.spacing = spacing;
    this.pitch = itemLength + spacing;
    this.spawnCount = spawnCount ?? Math.ceil(size[horizontal ? 0 : 1] / this.pitch) + 1;
    const node = group(size);
    node.setAnchor(horizontal ? 0 : 0.5, horizontal ? 0.5 : 1);
    node.addComponent(this);
    node.addComponent(new ScrollMark(this));
  }

  /** Draws all cells anew and goes to the start, or to another row. */
  reloadData({ totalCount, refreshData, index = 0, bottom }: ListReloadArgs<DataOf<Cell>>) {
    this.resize(totalCount);
    const row = bottom ? this.totalCount - 1 : index;
    this.scrollTo(row * this.pitch);
    if (refreshData === undefined) return;
    this.refreshData = refreshData;
    this.first = clamp(row, 0, Math.max(0, this.totalCount - this.spawnCount));
    this.items.forEach((_, slot) => this.show(slot, this.first + slot));
  }

  /** Draws all cells anew where they are. */
  updateData({ totalCount, refreshData }: Pick<ListReloadArgs<DataOf<Cell>>, 'totalCount' | 'refreshData'>) {
    this.resize(totalCount);
    if (refreshData === undefined) return;
    this.refreshData = refreshData;
    this.items.forEach((_, slot) => this.draw(slot));
  }

  /** Spare: nothing uses it at present. */
  getItemByIndex(slot: number): Cell | undefined {
    return this.items[slot];
  }

  override onLoad() {
    super.onLoad();
    this.fill();
  }

  protected fill() {
    while (this.items.length < this.spawnCount) this.makeCell();
  }

  protected makeCell() {
    const cell = this.content.put(this.itemTemplate());
    const slot = this.items.push(cell) - 1;
    this.give(slot, this.first + slot);
    if (this.refreshData === undefined) cell.node.active = false;
    else this.draw(slot);
  }

  /** After all movement of the frame, so that no gap is ever drawn, however far the list has jumped. */
  override lateUpdate() {
    if (this.refreshData === undefined) return;
    const { offset, pitch, spawnCount, totalCount, itemLength } = this;
    const last = offset + spawnCount * pitch - itemLength;
    this.items.forEach(({ itemID }, slot) => {
      let row = itemID;
      while (row + spawnCount < totalCount && this.startOf(row) + pitch < offset) row += spawnCount;
      while (row >= spawnCount && this.startOf(row) > last) row -= spawnCount;
      if (row !== itemID) this.show(slot, row);
    });
  }

  private resize(totalCount = this.totalCount) {
    this.totalCount = totalCount;
    const length = this.startOf(totalCount) + this.padding;
    if (this.horizontal) this.content.width = length;
    else this.content.height = length;
  }

  private startOf(row: number) {
    return row * this.pitch + this.spacing;
  }

  private show(slot: number, row: number) {
    this.give(slot, row);
    this.draw(slot);
  }

  /** Puts a cell in the place of a row. */
  private give(slot: number, row: number) {
    const cell = this.items[slot]!;
    const { node } = cell;
    cell.itemID = row;
    if (this.horizontal) node.setPosition(this.startOf(row) + node.anchorX * node.width, 0);
    else node.setPosition(0, -this.startOf(row) - (1 - node.anchorY) * node.height);
  }

  protected draw(slot: number) {
    const cell = this.items[slot]!;
    cell.node.active = cell.itemID >= 0 && cell.itemID < this.totalCount;
    cell.updateItem(slot, cell.itemID, this.refreshData as never);
  }
}
