// Bubbles that mean something: a stream that rises beside a window, and the ring that turns while the player waits.
import { forever, rotateBy } from '#engine/motion';
import { Node } from '#engine/node';
import { Particles } from '#engine/particles';
import { face, group } from './basics';
import { bubbleFace } from './sea/water';

/** Bubbles that rise from a place for as long as they are shown. */
export function bubbleStream() {
  const node = new Node();
  node.addComponent(
    new Particles({
      pictures: [bubbleFace()],
      rate: 7,
      life: [2.2, 3.6],
      x: [-46, 46],
      y: [-16, 16],
      speedX: [-10, 10],
      speedY: [70, 150],
      scale: [0.25, 0.85],
      sway: 9,
    }),
  );
  return node;
}

/** Turns for as long as something is under way. */
export function waitingSign(size = 64) {
  const count = 8;
  const node = group([size, size]);
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * Math.PI * 2;
    const [x, y] = [Math.cos(angle) * size * 0.38, Math.sin(angle) * size * 0.38];
    node.put(face(bubbleFace()).at(x, y, { scale: (size / 64) * (0.2 + (0.4 * i) / count) }));
  }
  node.run(forever(rotateBy(1.1, 360)));
  return node;
}
