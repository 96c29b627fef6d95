// A message in the chat window; its colour shows who has sent it.
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';
import type { ListItem } from '#ui/lists/ListView';

interface Row {
  readonly text: string;
  readonly colorType: number;
}

/** By `colorType`: the player's own messages, and those of others. */
const COLOURS = ['#ffe971', '#d7f6ff'];
/** Messages from before the match. */
const OLD = '#74b7ca';

export class ChatTextNode extends Component implements ListItem<readonly Row[]> {
  readonly messageText!: Label;
  itemID = 0;

  updateItem(_slot: number, row: number, rows: readonly Row[]) {
    const line = rows[row];
    if (!line) return;
    this.messageText.text = line.text;
    this.messageText.color = COLOURS[line.colorType] ?? OLD;
  }
}
