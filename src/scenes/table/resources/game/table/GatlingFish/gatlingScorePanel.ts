// The panel that counts what a free gun wins: nine digits in a frame of lamps, with the turtle that brings the gun.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GatlingScorePanel } from '#scenes/table/seats/GatlingScorePanel';
import { amount, face, floating, glow, moving, pill } from '#ui';
import { fillCircle, once, painted } from '#ui/paint';
import { headOf } from '#ui/table';

const WIDTH = 250;
const HEIGHT = 56;
/** Lamps along each of the two long sides. */
const LAMPS = 12;

/** Half of the lamps. The two halves blink in turn. */
const lampsFace = once((lit: number) =>
  painted(WIDTH, HEIGHT, 8, (ctx) => {
    for (let i = 0; i < LAMPS; i++) {
      const x = 26 + (i * (WIDTH - 52)) / (LAMPS - 1);
      for (const [k, y] of [3.5, HEIGHT - 3.5].entries()) {
        const isLit = (i + k) % 2 === lit;
        if (isLit) fillCircle(ctx, x, y, 7, 'rgba(255,220,90,.45)');
        fillCircle(ctx, x, y, 3.4, isLit ? '#fffbe0' : '#b8481c');
      }
    }
  }),
);

const blinking = (lit: number) =>
  moving(
    face(lampsFace(lit)),
    {
      opacity: [
        [0, lit],
        [0.299, lit],
        [0.3, 1 - lit],
        [0.6, 1 - lit],
      ],
    },
    { length: 0.6 },
  );

export default prefab(GatlingScorePanel, () => {
  const label = amount('000000000', 32, { maxWidth: WIDTH - 56 }).at(14, 0);
  const turtle = moving(headOf('gatlingTurtle', 74), floating(5, 1.2)).at(-WIDTH / 2 + 6, 8);
  const body = new Node().add(
    glow(150, '255,170,50', 0.6).place({ scale: [1, 0.4] }),
    pill([WIDTH, HEIGHT], { fill: '#4a0a14', line: '#ffd764', lineWidth: 7, radius: 20 }),
    blinking(0),
    blinking(1),
    label,
    turtle,
  );
  return { node: new Node().add(body), body, label };
});
