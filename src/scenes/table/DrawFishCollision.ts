// For developers: draws the circles where a fish can be hit. `&circles` in the page's address shows them on every fish.
import { Component } from '#engine/component';
import { Drawing } from '#engine/drawing';
import type { Circle } from './sea/Fish';

export class DrawFishCollision extends Component {
  constructor(private readonly circles: readonly Circle[]) {
    super();
  }

  override onLoad() {
    const { node } = this;
    node.find('collisionCircles')?.destroy();
    const drawing = new Drawing();
    for (const { x, y, r } of this.circles) drawing.circle(x, y, r);
    const [right, top] = [node.width / 2, node.height / 2];
    for (const x of [-right, right]) for (const y of [-top, top]) drawing.circle(x, y, 5);
    node.add(drawing.stroke({ color: 'red', width: 2 }).place({ name: 'collisionCircles' }));
  }
}
