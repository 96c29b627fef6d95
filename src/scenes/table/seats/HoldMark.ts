// Shows that the player's own cannon can't fire at the moment, because a boss has stopped it.

import { isOwn } from '#core/player/GameUtil';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { SeatCannon } from './SeatCannon';

/** Seconds until the sign appears: shorter stops go unnoticed. */
const NOTICED = 0.4;
/** Opacity of a stopped cannon. */
const DIM = 130;

export class HoldMark extends Component {
  readonly sign!: Node;
  readonly words!: Label;
  readonly figure!: Node;
  readonly cannon!: SeatCannon;
  private held = 0;
  private isDim = false;

  override update(dt: number) {
    const isHeld = isOwn(this.cannon.chairId) && fireStops.any;
    this.held = isHeld ? this.held + dt : 0;
    const isNoticed = this.held > NOTICED;
    const left = fireStops.secondsLeft;
    // it would show through a window, and contradict the guide, who says "catch fish"; beside a boss who has the stage, only a
    // count-down is worth a look
    const isOutOfPlace = (turns.isStaged() && !left) || turns.isSeaHidden || turns.isTeaching();
    this.sign.active = isNoticed && fireStops.needSign && !isOutOfPlace;
    if (this.sign.active) this.words.text = left ? wordsOf('boss_fireIn', [left]) : wordsOf('boss_holdsFire');
    const isDim = isNoticed && !fireStops.isSeaHidden; // in the dark it shines, and takes in what he has won
    if (isDim === this.isDim) return;
    this.isDim = isDim;
    this.figure.opacity = isDim ? DIM : 255;
  }
}
