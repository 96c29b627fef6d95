// The front of a large wave that runs to the left: a row of crests, and the water behind them.
import { Node } from '#engine/node';
import { face, floating, icon, moving } from '#ui';
import { horizontalGradient, once, painted, seededRandom, wash } from '#ui/paint';

/** Width of the water, enough to hide the edge between two backgrounds. */
const WIDTH = 420;
/** Its height, enough for tall windows. */
const HEIGHT = 900;
/** Size of a crest. */
const CREST = 210;
/** From one crest down to the next. */
const STEP = 138;

const waterFace = once(() =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const random = seededRandom(11);
      const water = {
        0: 'rgba(60,172,240,0)',
        0.16: 'rgba(60,172,240,.9)',
        0.32: 'rgb(60,172,240)',
        0.5: 'rgba(70,180,245,.7)',
        1: 'rgba(40,140,230,0)',
      };
      wash(ctx, [0, 0, WIDTH, HEIGHT], horizontalGradient(ctx, 0, WIDTH, water));
      // streaks of foam
      ctx.lineCap = 'round';
      for (let i = 0; i < 46; i++) {
        const [x, y] = [60 + random() * 150, random() * HEIGHT];
        const length = 80 + random() * 150;
        const [from, to] = ['rgba(200,244,255,.6)', 'rgba(200,244,255,0)'];
        ctx.strokeStyle = horizontalGradient(ctx, x, x + length, { 0: from, 1: to });
        ctx.lineWidth = 2 + random() * 6;
        ctx.beginPath();
        ctx.moveTo(x, y);
        ctx.quadraticCurveTo(x + length / 2, y - 16 + random() * 12, x + length, y + 10 - random() * 24);
        ctx.stroke();
      }
    },
    1, // painted at low resolution, since water is blurred
  ),
);

/** The wave. The edge between the two backgrounds is at its place, behind the densest part. */
export function surge() {
  const node = new Node();
  const count = Math.ceil(HEIGHT / STEP);
  for (let i = 0; i < count; i++) {
    const size = CREST * (1 + ((i * 0.618) % 1) * 0.25);
    const crest = moving(icon('surf', size), floating(7, 0.8 + ((i * 0.382) % 1) * 0.5));
    node.add(new Node().add(crest).at(-44 - ((i * 37) % 29), (i - (count - 1) / 2) * -STEP));
  }
  const water = face(waterFace()).at(-40, 0); // starts behind the crests, so that no edge is visible
  water.setAnchor(0, 0.5);
  return node.add(water);
}
