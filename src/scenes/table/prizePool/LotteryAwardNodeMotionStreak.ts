// A light that moves around a prize, clockwise from the left.
import { Component } from '#engine/component';
import { DEGREE } from '#engine/geometry';

/** Degrees a second. */
const SPEED = 60;
/** Height of the middle of its circle. */
const MIDDLE = 4;
/** Angle of the picture, so that the tail of the light points backwards. */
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
