// Says at the own cannon that it can't fire for now: a boss bites, or makes his entrance.

import { fireStops } from '../../../core/popups/fireStops';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { isOwn } from '../sea/caught';
import type { SeatCannon } from './SeatCannon';

/** Seconds after which a player notices that nothing is fired. */
const NOTICED = 0.4;
/** Of a cannon that rests. */
const DIM = 130;

export class HoldMark extends Component {
  readonly sign!: Node;
  readonly figure!: Node;
  readonly cannon!: SeatCannon;
  private held = 0;

  override update(dt: number) {
    const isHeld = isOwn(this.cannon.chairId) && fireStops.any;
    this.held = isHeld ? this.held + dt : 0;
    const isSeen = this.held > NOTICED;
    if (isSeen === this.sign.active) return;
    this.sign.active = isSeen;
    this.figure.opacity = isSeen ? DIM : 255;
  }
}
