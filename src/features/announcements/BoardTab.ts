// A tab at the side of the board, marked for as long as the player has not looked at what it leads to.
import { RedPointNode } from '../../core/redMarks/RedPointNode';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Tab } from '../../ui';

export class BoardTab extends Component {
  readonly button!: Tab;
  /** Says that it is new. */
  readonly redDot!: Node;
  /** Lit while something waits there. */
  readonly redDotNew!: Node;

  /** `redTag` tells when something waits there. */
  show(name: string, isNew: boolean, onClick: () => void, mark?: number) {
    this.button.label.text = name;
    this.button.onClick = onClick;
    this.redDot.active = isNew;
    this.redDotNew.get(RedPointNode)!.redArr = mark === undefined ? [] : [mark];
  }
}
