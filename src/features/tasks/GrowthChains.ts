// A row with two chains of growth tasks, and how many tasks of each are done.

import { MyComponent } from '#core/base/MyComponent';
import { Status } from '#core/base/status';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import type { TaskConfRow } from './NewTaskConf';
import { partOf } from './taskRows';

/** A bar that is filled less than this would look empty … */
const SMALL = 0.2;
/** … and gets so much more. */
const MORE = 0.05;

export interface ChainPlace {
  readonly node: Node;
  readonly progressBar: ProgressBar;
  readonly progressLabel: Label;
  readonly taskName: Label;
  readonly claimedNode: Node;
}

export class GrowthChains extends MyComponent {
  readonly places!: readonly ChainPlace[];
  itemID = 0;

  updateItem(_slot: number, index: number, { cellData }: { cellData: readonly (readonly TaskConfRow[])[] }) {
    const rows = cellData[index];
    this.node.active = !!rows;
    this.places.forEach((place, i) => {
      const row = rows?.[i];
      place.node.active = !!row;
      if (row) fill(place, row);
    });
  }
}

function fill({ progressBar, progressLabel, taskName, claimedNode }: ChainPlace, row: TaskConfRow) {
  const { curVal = 0, number, name, status } = row;
  const part = partOf(row);
  progressBar.progress = part > 0 && part < SMALL ? part + MORE : part;
  progressLabel.text = `${Math.min(curVal, number)}/${number}`;
  taskName.text = name;
  claimedNode.active = status === Status.claimed;
}
