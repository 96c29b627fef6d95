// Says at the own cannon that it can't fire for now: a boss bites, or makes his entrance.

import { fireStops } from '../../../core/popups/fireStops';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { isOwn } from '../sea/caught';
import type { Battery } from './Battery';

/** Seconds after which a player notices that nothing is fired. */
const NOTICED = 0.4;
/** Of a barrel that rests. */
const DIM = 130;

export class HoldMark extends Component {
  readonly sign!: Node;
  readonly barrel!: Node;
  readonly battery!: Battery;
  private held = 0;

  override update(dt: number) {
    const isHeld = isOwn(this.battery.chairId) && fireStops.any;
    this.held = isHeld ? this.held + dt : 0;
    const isSeen = this.held > NOTICED;
    if (isSeen === this.sign.active) return;
    this.sign.active = isSeen;
    this.barrel.opacity = isSeen ? DIM : 255;
  }
}
