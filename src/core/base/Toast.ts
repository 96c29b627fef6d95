// The look of the one notice: asks for patience, or tells that something is done.

import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ToastKind } from './notices';

/** Width of the sign beside the words. */
const SIGN = 44;

export class Toast extends Component {
  readonly contentLabel!: Label;
  readonly ground!: Node;
  readonly signs!: Readonly<Record<ToastKind, Node>>;

  setCenterLabel(text: string, kind: ToastKind = 'wait') {
    const { contentLabel, ground, signs } = this;
    contentLabel.text = text;
    const width = contentLabel.width + SIGN;
    ground.setSize(Math.max(300, width + 60), Math.max(48, contentLabel.height + 24));
    contentLabel.x = SIGN / 2;
    for (const [name, sign] of Object.entries(signs)) sign.at((SIGN - width) / 2 - 6, 0, { active: name === kind });
  }
}
