// A light that runs round a prize, from the left over the top.
import { Component } from '../../../engine/component';
import { DEGREE } from '../../../engine/geometry';

/** Degrees a second. */
const SPEED = 60;
/** The middle of its way. */
const MIDDLE = 4;
/** So far its tail hangs behind. */
const TURNED = 120;

export class LotteryAwardNodeMotionStreak extends Component {
  private _rad = 0;
  private readonly RADIUS = 65;

  override update(seconds: number) {
    this._rad = (this._rad + SPEED * seconds) % 360;
    const { _rad, RADIUS, node } = this;
    const way = _rad * DEGREE;
    node.at(-RADIUS * Math.cos(way), RADIUS * Math.sin(way) + MIDDLE, { angle: -(_rad + TURNED) });
  }
}
