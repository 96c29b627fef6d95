// Turns the picture of a bomb.
// Spare: nothing in the game uses it at present.

import { MyComponent } from '#core/base/MyComponent';
import type { Node } from '#engine/node';

/** Degrees a second, clockwise. */
const SPEED = 60;

export class ChangeBombSkin extends MyComponent {
  readonly rotateNode!: Node;

  override update(dt: number) {
    this.rotateNode.angle -= SPEED * dt;
  }
}
