// A row with two tables, and how full they are.

import { Language } from '#core/base/Language';
import { tellPlayer } from '#core/popups/messageBox';
import type { TableInfo } from '#core/proto/schema';
import type { Button } from '#engine/button';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { CHAIRS, tableFace } from './tableFaces';

/**
 * What the list hands to its rows: all tables of the district, from which each row picks its own
 * two, and what to do with the one that is tapped.
 */
export interface Tables {
  readonly tables: readonly TableInfo[];
  readonly choose: (table: TableInfo) => void;
}

/** The parts that show one of the two tables. */
export interface SeatHalf {
  readonly node: Node;
  readonly button: Button;
  readonly picture: Sprite;
  readonly seatNum: Label;
  readonly progressBar: ProgressBar;
  readonly countLabel: Label;
}

/**
 * Measured against the number of chairs, not against the `totalCount` that the label and the bar
 * use.
 */
const isFull = ({ count }: TableInfo) => count >= CHAIRS;

/** The colours of the bar: with a free chair, and without. */
const progressSF = ['green', 'red'] as const;

export class SeatItem extends Component implements ListItem<Tables> {
  itemID = 0;
  readonly halves!: readonly SeatHalf[];

  updateItem(_slot: number, row: number, { tables, choose }: Tables) {
    this.halves.forEach((half, i) => {
      // Row 3 shows the tables at 6 and 7. With 7 tables in all, index 7 is undefined and that
      // half is hidden.
      const table = tables[row * 2 + i];
      half.node.active = !!table;
      if (!table) return;
      const { displayId, count, totalCount } = table;
      half.seatNum.text = Language.lang('seat_table', '', [displayId]);
      // Only four chairs can shine, so a higher count uses the picture for 4 instead of asking for
      // another one that looks the same.
      half.picture.picture = tableFace(Math.min(count, CHAIRS));
      half.progressBar.progress = count / totalCount;
      half.progressBar.filledWith = progressSF[isFull(table) ? 1 : 0];
      half.countLabel.text = `${count}/${totalCount}`;
      // Fullness is checked again at the tap, on the same table object that `ChooseSeatLayer`
      // updates, so a count that has changed since the row was drawn is respected.
      half.button.onClick = () => (isFull(table) ? tellPlayer(Language.lang('fullTabel')) : choose(table));
    });
  }
}
