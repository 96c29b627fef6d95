// One purchase in the list of `ExchangeRecordLayer`: when, what, and whether it has been delivered.
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { ListItem } from '#ui/lists/ListView';

interface Row {
  readonly time: string;
  readonly cost: string;
  readonly get: string;
  readonly status: number;
  /** The last digits of the phone number; empty if the purchase was something else. */
  readonly phone: string;
}

const STATES = ['exchangeRecord_state1', 'exchangeRecord_state2'];

export class ExchangeRecordCell extends Component implements ListItem<{ readonly cellData: readonly Row[] }> {
  readonly labelTime!: Label;
  readonly labelCost!: Label;
  readonly labelExchange!: Label;
  readonly stateLabel!: Label;
  itemID = 0;

  updateItem(_slot: number, index: number, { cellData }: { readonly cellData: readonly Row[] }) {
    const row = cellData[index];
    this.node.active = !!row;
    if (!row) return;
    this.labelTime.text = row.time;
    this.labelCost.text = row.cost;
    this.labelExchange.text = row.get;
    if (row.phone) this.stateLabel.text = `***${row.phone}`;
    else setWords(this.stateLabel, STATES[row.status] ?? '');
  }
}
