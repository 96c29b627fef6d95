// A page with four bands of ranks, side by side.
import { Component } from '#engine/component';
import type { PageItem } from '#ui/lists/PageView';
import type { ArenaBigAwardMatchItemCell, RankBand } from './ArenaBigAwardMatchItemCell';

export class ArenaBigAwardMatchItem extends Component implements PageItem<readonly RankBand[]> {
  readonly cells!: readonly ArenaBigAwardMatchItemCell[];

  refreshItem(page: number, bands: readonly RankBand[]) {
    this.cells.forEach((cell, slot) => {
      // Counts across all pages: with four cells, page 1 and slot 2 give band 6. The cell gets
      // this index as well, since it chooses its ground and medal by it.
      const index = page * this.cells.length + slot;
      const band = bands[index];
      cell.node.active = !!band;
      if (band) cell.refresh(index, band);
    });
  }
}
