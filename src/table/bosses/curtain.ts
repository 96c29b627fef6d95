// What lies between the table and a game for its winner: dusk falls over the sea, and no touch reaches it.
import { fadeIn } from '../../engine/motion';
import { HEIGHT, stage, WIDTH } from '../../engine/stage';
import { face } from '../../ui';
import { once, painted, radialGradient, wash } from '../../ui/paint';

const duskFace = once(() =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const dusk = ['rgba(112,22,128,.74)', 'rgba(58,14,112,.84)', 'rgba(10,6,48,.9)'];
      wash(ctx, [0, 0, WIDTH, HEIGHT], radialGradient(ctx, WIDTH / 2, HEIGHT / 2, 60, 700, ...dusk));
    },
    0.25,
  ),
);

export function curtain() {
  const scale = Math.max(1, stage.visibleWidth / WIDTH, stage.visibleHeight / HEIGHT) * 1.05;
  const node = face(duskFace(), [WIDTH * scale, HEIGHT * scale]).place({ opacity: 0 });
  node.on('touchstart', () => {});
  node.run(fadeIn(0.3));
  return node;
}
