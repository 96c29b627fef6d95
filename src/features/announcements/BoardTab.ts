// A tab at the side of the board, with a mark until the player has read what it leads to.
import { RedPointNode } from '#core/redMarks/RedPointNode';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Tab } from '#ui';

export class BoardTab extends Component {
  readonly button!: Tab;
  /** The player has not opened it yet. */
  readonly redDot!: Node;
  /** The red mark: there is something to claim. */
  readonly redDotNew!: Node;

  /** Fills in the tab. `mark` is the id of the red mark that the server lights for it. */
  show(name: string, isNew: boolean, onClick: () => void, mark?: number) {
    this.button.label.text = name;
    this.button.onClick = onClick;
    this.redDot.active = isNew;
    this.redDotNew.get(RedPointNode)!.redArr = mark === undefined ? [] : [mark];
  }
}
