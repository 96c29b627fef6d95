// For developers: draws the edge of the field, and the path of something that bounces off it ten times.
// Spare: nothing in the game uses it at present.

import { Component } from '#engine/component';
import { Drawing } from '#engine/drawing';
import { DEGREE } from '#engine/geometry';
import { HEIGHT, WIDTH } from '#engine/stage';
import { type Bounce, bounce } from './MathUtil';

const BOUNCES = 10;

export class DrawRoute extends Component {
  override onLoad() {
    this.node.setSize(WIDTH, HEIGHT);
    this.node.setAnchor(0, 0);
    const drawing = this.node.put(new Drawing());
    let at: Bounce = { x: WIDTH / 2, y: HEIGHT / 2, heading: 330 * DEGREE };
    drawing.moveTo(at.x, at.y);
    for (let i = 0; i < BOUNCES; i++) {
      at = bounce(at, at.heading, { x: 0, y: 0, width: WIDTH, height: HEIGHT });
      drawing.lineTo(at.x, at.y);
    }
    drawing.rect(0, 0, WIDTH, HEIGHT).stroke({ color: 'red', width: 5 });
  }
}
