// Turns a bomb around itself for as long as it is seen.

import { MyComponent } from '../../base/MyComponent';
import type { Node } from '../../engine/node';

/** Degrees a second, clockwise. */
const SPEED = 60;

export class ChangeBombSkin extends MyComponent {
  readonly rotateNode!: Node;

  override update(dt: number) {
    this.rotateNode.angle -= SPEED * dt;
  }
}
