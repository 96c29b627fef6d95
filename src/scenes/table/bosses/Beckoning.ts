// Makes things that wait for a tap hop one after the other, so that a prize game is never still. Those whose button is not
// usable any more stay where they are.
import { Button } from '#engine/button';
import { Component } from '#engine/component';
import { quadOut, sineIn } from '#engine/ease';
import { moveBy, sequence } from '#engine/motion';
import type { Node } from '#engine/node';

/** Seconds from one hop to the next. */
const HOPS_EVERY = 0.35;
const HOP_HEIGHT = 16;

export class Beckoning extends Component {
  private next = 0;

  constructor(private readonly things: readonly Node[]) {
    super();
  }

  override start() {
    this.schedule(this.beckon, HOPS_EVERY);
  }

  private beckon() {
    const thing = this.things[this.next++ % this.things.length];
    if (!thing?.get(Button)?.interactable) return;
    thing.run(sequence(moveBy(0.13, 0, HOP_HEIGHT, quadOut), moveBy(0.2, 0, -HOP_HEIGHT, sineIn)));
  }
}
