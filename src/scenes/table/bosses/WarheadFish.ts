// How the bosses of the warhead room die, who pay more than any other: they writhe while bursts run over them, and sink.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { sineIn } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import type { Point } from '../../../engine/geometry';
import { fadeOut, moveBy, parallel, repeat } from '../../../engine/motion';
import { end, toAndFro } from '../sea/deaths';
import { Fish } from '../sea/Fish';

/** Seconds from the catch until the boss has sunk. It sinks in the last SINKS of them. */
export const DIES = 2.5;
const SINKS = 0.9;
const [TOSSES, BURSTS] = [4, 5];

export class WarheadFish extends Fish {
  override die() {
    const writhes = DIES - SINKS;
    const places = this.circles();
    for (let i = 0; i < BURSTS; i++) {
      const { x, y } = places[Math.floor(((BURSTS - 1 - i) * places.length) / BURSTS)]!; // the last one at its head
      this.scheduleOnce(() => this.burst(x, y), ((i + 1) * writhes) / BURSTS);
    }
    const swing = writhes / TOSSES / 4;
    const toss = toAndFro(swing, 5);
    end(this, repeat(TOSSES, toss), parallel(moveBy(SINKS, 0, -280, sineIn), fadeOut(SINKS)));
  }

  private burst(x: number, y: number) {
    const { node, fishNode } = this;
    const place: Point = { x: node.x + x * fishNode.scaleX, y: node.y + y * fishNode.scaleY };
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2');
  }
}
