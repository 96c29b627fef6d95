// Turns a bomb around itself for as long as it is seen.

import { MyCommonpent } from '../../base/MyCommonpent';
import type { Node } from '../../engine/node';

/** Degrees a second, clockwise. */
const SPEED = 60;

export class changeBombSkinTs extends MyCommonpent {
  readonly rotateNode!: Node;

  override update(dt: number) {
    this.rotateNode.angle -= SPEED * dt;
  }
}
